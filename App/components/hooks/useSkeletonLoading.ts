import { useEffect, useState } from 'react';

/** A list that has nothing to show yet says so after this long; what arrives earlier shows at once (ms). */
const MINIMUM = 1000;

/** True for the first second of a component. */
export function useSkeletonLoading() {
  const [loading, setLoading] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setLoading(false), MINIMUM);
    return () => clearTimeout(timer);
  }, []);
  return loading;
}
