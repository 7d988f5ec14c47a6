import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { lazyComponent } from '@/navigation/lazyComponent';
import type { ScreenProps } from '@/navigation/params';
import { CreateAdForm } from './CreateAdForm';

const CreateOfferAdForm = lazyComponent(() => import('@rewards/screens/CreateOffer'));

export default function CreateAd({ route: { params } }: ScreenProps<'CreateAdScreen'>) {
  if (Number(params?.categoryId) !== CATEGORIES_IDS.ZelloraRewards) return <CreateAdForm />;
  return <CreateOfferAdForm editId={Number(params?.editId) || 0} />;
}
