import { useEffect, useState } from 'react';

const SKELETON_MS = 1000;

/** Returns true for the first second after mounting. During this time, lists without data show a skeleton. */
export function useSkeletonLoading() {
  const [loading, setLoading] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setLoading(false), SKELETON_MS);
    return () => clearTimeout(timer);
  }, []);
  return loading;
}
