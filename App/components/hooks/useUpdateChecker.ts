import { useContext, useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { AlertContext } from '@/components/alert/AlertProvider';
import { DebugFlags } from '@/config/DebugFlags';
import { t } from '@/i18n/translate';
import { runAfterInteractions } from '@/platform/interactions';
import { links } from '@/platform/links';
import { checkStoreVersion } from '@/platform/storeVersion';

/**
 * Checks the app store for a new version when the app starts. If there is one, an alert that can't be closed asks the
 * user to update.
 */
export function useUpdateChecker() {
  const { showAlert, closeAlert } = useContext(AlertContext);

  const openStore = async (storeUrl: string) => {
    try {
      await links.open(storeUrl);
      BackHandler.exitApp();
    } catch (error) {
      console.warn('In App Update Error: ', error);
      closeAlert();
    }
  };

  const check = useEffectEvent(async () => {
    try {
      const { isNeeded, storeUrl } = await checkStoreVersion();
      if (!isNeeded || !storeUrl) return;
      showAlert({
        title: 'Update Available',
        description: t('alertZel:updateApp'),
        rightBtnText: t('iconHeader:UPDATE'),
        blockerAlert: true,
        action: () => openStore(storeUrl),
      });
    } catch (error) {
      console.warn('In App Update Error: ', error);
    }
  });

  useEffect(() => (DebugFlags.checkVersion ? runAfterInteractions(() => check()) : undefined), []);
}
