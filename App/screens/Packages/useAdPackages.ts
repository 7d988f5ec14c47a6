import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { somethingWentWrong } from '@/services/failures';
import { pricePackageSelector } from '@/store/packages/selectors';
import { PackagesActions } from '@/store/packages/slice';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';

type Packages = Pick<ReturnType<typeof pricePackageSelector>, 'requestParams' | 'packagesList'>;

/** Each screen's packages. Kept after the screen has closed, because a browser's forward button can reopen it. */
const packagesByRoute = new Map<string, Packages>();

/** Returns this screen's packages, even if a screen for another ad has replaced them in the store. */
export function useAdPackages() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const dispatch = useAppDispatch();
  const packages = useAppSelector(pricePackageSelector);
  const { requestParams, packagesList } = packages;
  const [screenPackages, setScreenPackages] = useState<Packages>(
    packagesByRoute.get(key) ?? { requestParams, packagesList },
  );
  const isInStore = isDeepEqual(requestParams, screenPackages.requestParams);
  if (isInStore && packagesList !== screenPackages.packagesList) setScreenPackages({ requestParams, packagesList });
  useEffect(() => void packagesByRoute.set(key, screenPackages), [key, screenPackages]);

  const hasLoaded = screenPackages.packagesList.length > 0;
  /** Puts this screen's packages back into the store. If they haven't loaded yet, this also loads them. */
  const restorePackages = useEffectEvent(() => {
    if (isInStore || !screenPackages.requestParams) return;
    // Don't load packages during a payment for another ad: the response would reset the payment's loading state.
    const isPaying = packages.fetching && packagesList.length > 0;
    if (isPaying && !hasLoaded) return;
    dispatch(PackagesActions.packagesRestored(screenPackages.requestParams, screenPackages.packagesList));
  });
  useEffect(() => navigation.addListener('focus', () => restorePackages()), [navigation]);

  const reload = () => {
    // Called when the network is back. If the packages of another ad are visible at that time, don't replace them.
    if (screenPackages.requestParams && (isInStore || navigation.isFocused()))
      dispatch(PackagesActions.packagesRestored(screenPackages.requestParams, []));
  };
  if (isInStore) return { ...packages, reload };
  return {
    ...packages,
    ...screenPackages,
    // If this screen's packages hadn't loaded yet, the list shows an error, with which the user can load them again.
    error: hasLoaded ? '' : somethingWentWrong(),
    reload,
  };
}
