import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { somethingWentWrong } from '@/services/failures';
import { pricePackageSelector } from '@/store/packages/selectors';
import { PackagesActions } from '@/store/packages/slice';
import { isEqual } from '@/store/selectors/isEqual';

type Packages = Pick<ReturnType<typeof pricePackageSelector>, 'asked' | 'packagesList'>;

/** By the keys of their screens: a browser can go forward to a screen that was closed. */
const kept = new Map<string, Packages>();

/** A screen's own packages. A link may have led from them to those of another ad, which then stand in the store. */
export function useOwnPackages() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const dispatch = useAppDispatch();
  const packages = useAppSelector(pricePackageSelector);
  const { asked, packagesList } = packages;
  const [own, setOwn] = useState<Packages>(kept.get(key) ?? { asked, packagesList });
  const isOwn = isEqual(asked, own.asked);
  if (isOwn && packagesList !== own.packagesList) setOwn({ asked, packagesList });
  useEffect(() => void kept.set(key, own), [key, own]);

  const comeBack = useEffectEvent(() => {
    // What has to be loaded waits until it is known how a payment for the other ad has ended.
    const isPaying = packages.fetching && packagesList.length > 0;
    if (isOwn || !own.asked || (isPaying && !own.packagesList.length)) return;
    dispatch(PackagesActions.packagesRestored(own.asked, own.packagesList));
  });
  useEffect(() => navigation.addListener('focus', () => comeBack()), [navigation]);

  const reload = () => {
    // The network may come back while the other ad's packages are in sight.
    if (own.asked && (isOwn || navigation.isFocused())) dispatch(PackagesActions.packagesRestored(own.asked, []));
  };
  if (isOwn) return { ...packages, reload };
  return { ...packages, ...own, error: own.packagesList.length ? '' : somethingWentWrong(), reload };
}
