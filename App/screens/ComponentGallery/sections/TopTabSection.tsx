import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { View } from 'react-native';
import { TopBar } from '@/components/tabBar/TopBar';
import { t } from '@/i18n/translate';
import { GallerySection } from '../GallerySection';

const { Navigator, Screen } = createMaterialTopTabNavigator();

const Chats = () => <View />;

export const TopTabSection = () => (
  <GallerySection title="Top tabs">
    <View style={{ height: 120 }}>
      <Navigator tabBar={(tabBarProps) => <TopBar {...tabBarProps} counts={{ All: 12, Buying: 3 }} />}>
        <Screen name="All" component={Chats} options={{ title: t('chatScreen:all') }} />
        <Screen name="Buying" component={Chats} options={{ title: t('chatScreen:buying') }} />
        <Screen name="Selling" component={Chats} options={{ title: t('chatScreen:selling') }} />
      </Navigator>
    </View>
  </GallerySection>
);
