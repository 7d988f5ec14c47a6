import { ActiveAds } from '@/screens';
export default ActiveAds;
