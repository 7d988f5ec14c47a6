import { useNavigation, useRoute } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { TextDefault } from '@/components/typography';

export default function PlaceholderScreen() {
  const navigation = useNavigation();
  const { name } = useRoute();
  return (
    <View style={{ flex: 1, justifyContent: 'center', alignItems: 'center' }}>
      <TextDefault>{name}</TextDefault>
      {navigation.canGoBack() && (
        <Pressable onPress={() => navigation.goBack()}>
          <TextDefault>Back</TextDefault>
        </Pressable>
      )}
    </View>
  );
}
