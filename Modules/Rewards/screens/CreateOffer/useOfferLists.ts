import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector } from '@/components/hooks/storeHooks';
import type { FormFieldSpec, OptionSource } from '@/forms/formSpec';
import { SubCategoryAdCreationSelector } from '@/store/categories/treeSelectors';
import { plansOf } from '../../components/offerForm/plans';
import { REDEMPTION_TYPES, REWARD_CATEGORY_ID } from '../../config/RewardsConstants';
import { offerQueries } from '../../store/offerQueries';
import type { OfferStart } from './index';

/** The options of an offer's fields. Those of a request that failed are asked for again by whoever wants to choose. */
export function useOfferLists({ plans, agency: { agencyId } }: OfferStart) {
  const { subCategories } = useAppSelector((state) =>
    SubCategoryAdCreationSelector(state, REWARD_CATEGORY_ID.ZelloraRewards),
  );
  const filters = offerQueries.getFilters.useQuery();
  const branches = offerQueries.getMerchantBranches.useQuery(agencyId ?? skipToken);

  const types = filters.data?.offerTypes;
  const byOffer = types?.filter(({ isDorar }) => isDorar);
  const options: OptionSource = {
    categories: subCategories.map(({ subCategoryId: id, subCategoryName: name, translation }) => ({
      id,
      name,
      translation,
    })),
    subCategories: Object.fromEntries(
      subCategories.map(({ subCategoryId, subcategoriesArray }) => [subCategoryId, subcategoriesArray ?? []]),
    ),
    // Below whether the offer is made à la carte.
    offerTypes: types && byOffer && { true: byOffer, false: plansOf(plans).regular ? types : byOffer },
    redemptions: REDEMPTION_TYPES,
    branches: agencyId ? branches.data : [],
  };
  return {
    options,
    isLoading: filters.isFetching || branches.isFetching,
    load: ({ dataKey }: FormFieldSpec) => void (dataKey === 'branches' ? branches : filters).refetch(),
  };
}
