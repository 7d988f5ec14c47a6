import { NavigationContainer } from '@react-navigation/native';
import { AlertProvider } from '@/components/alert/AlertProvider';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { AdActionProvider } from '@/ownerActions/AdActionProvider';
import { PrimaryNavigator } from './PrimaryNavigator';

type Props = Parameters<typeof NavigationContainer<ReactNavigation.RootParamList>>[0];

export function RootNavigator(props: Omit<Props, 'children'>) {
  return (
    <NavigationContainer {...props}>
      <OverlayHost>
        <AlertProvider>
          <AdActionProvider>
            <PrimaryNavigator />
          </AdActionProvider>
        </AlertProvider>
      </OverlayHost>
    </NavigationContainer>
  );
}
