import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector } from '@/components/hooks/storeHooks';
import type { FormFieldSpec, OptionListsByKey } from '@/forms/formSpec';
import { SubCategoryAdCreationSelector } from '@/store/categories/treeSelectors';
import { getPlansByType } from '../../components/offerForm/merchantPlans';
import { REDEMPTION_TYPES, REWARD_CATEGORY_ID } from '../../config/RewardsConstants';
import { offerQueries } from '../../store/offerQueries';
import type { OfferFormData } from './index';

/** Returns the option lists of the offer form. `load` requests a list again after an error. */
export function useOfferFormOptions({ plans, agency: { agencyId } }: OfferFormData) {
  const { subCategories } = useAppSelector((state) =>
    SubCategoryAdCreationSelector(state, REWARD_CATEGORY_ID.ZelloraRewards),
  );
  const filters = offerQueries.getFilters.useQuery();
  const branches = offerQueries.getMerchantBranches.useQuery(agencyId ?? skipToken);

  const types = filters.data?.offerTypes;
  const dorarTypes = types?.filter(({ isDorar }) => isDorar);
  const options: OptionListsByKey = {
    categories: subCategories.map(({ subCategoryId: id, subCategoryName: name, translation }) => ({
      id,
      name,
      translation,
    })),
    subCategories: Object.fromEntries(
      subCategories.map(({ subCategoryId, subcategoriesArray }) => [subCategoryId, subcategoriesArray ?? []]),
    ),
    // The keys are the values of the form's switch `isDorar`: whether the merchant pays for this offer only ("Dorar")
    // instead of using the yearly plan. Offers that are paid for singly can only have some of the types.
    offerTypes: types && dorarTypes && { true: dorarTypes, false: getPlansByType(plans).regular ? types : dorarTypes },
    redemptions: REDEMPTION_TYPES,
    branches: agencyId ? branches.data : [],
  };
  return {
    options,
    isLoading: filters.isFetching || branches.isFetching,
    load: ({ dataKey }: FormFieldSpec) => void (dataKey === 'branches' ? branches : filters).refetch(),
  };
}
