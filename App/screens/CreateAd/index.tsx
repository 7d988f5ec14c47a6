import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { ScreenProps } from '@/navigation/params';
import { Placeholder } from '@/screens/Placeholder';
import { CreateAdForm } from './CreateAdForm';

/** Where an ad is written, or an offer of a merchant. */
export default function CreateAd({ route: { params } }: ScreenProps<'CreateAdScreen'>) {
  return Number(params?.categoryId) === CATEGORIES_IDS.ZelloraRewards ? <Placeholder /> : <CreateAdForm />;
}
