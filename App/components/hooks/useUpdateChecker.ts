import { useContext, useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { AlertContext } from '@/components/alert/AlertProvider';
import { DebugFlags } from '@/config/DebugFlags';
import { t } from '@/i18n/translate';
import { afterInteractions } from '@/platform/interactions';
import { links } from '@/platform/links';
import { checkStoreVersion } from '@/platform/storeVersion';

/** Asks the phone's store once whether there is a newer app; if so, only its page there leads on. */
export function useUpdateChecker() {
  const { showAlert, closeAlert } = useContext(AlertContext);

  const update = async (storeUrl: string) => {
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
        action: () => update(storeUrl),
      });
    } catch (error) {
      console.warn('In App Update Error: ', error);
    }
  });

  useEffect(() => (DebugFlags.checkVersion ? afterInteractions(() => check()) : undefined), []);
}
