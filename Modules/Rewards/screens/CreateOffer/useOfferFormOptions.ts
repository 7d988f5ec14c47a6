import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector } from '@/components/hooks/storeHooks';
import type { FormFieldSpec, OptionListsByKey } from '@/forms/formSpec';
import { SubCategoryAdCreationSelector } from '@/store/categories/treeSelectors';
import { getPlansByType } from '../../components/offerForm/merchantPlans';
import { REDEMPTION_TYPES, REWARD_CATEGORY_ID } from '../../config/RewardsConstants';
import { offerQueries } from '../../store/offerQueries';
import type { OfferTypeRecord } from '../../store/records';
import type { OfferFormData } from './index';

/** Groups the offer types by the value of the form's switch `isDorar`, with which the merchant selects a plan. */
function groupOfferTypes(allTypes: readonly OfferTypeRecord[], hasYearlyPlan: boolean) {
  // Offers of the plan "Dorar", with which the merchant pays for each offer, can only have some of the types.
  const dorarTypes = allTypes.filter(({ isDorar }) => isDorar);
  return { true: dorarTypes, false: hasYearlyPlan ? allTypes : dorarTypes };
}

/** Returns the option lists of the offer form. `load` requests a list again after an error. */
export function useOfferFormOptions({ plans, agency: { agencyId } }: OfferFormData) {
  // The form's categories are the sub-categories of the app's top-level category for offers.
  const { subCategories: offerCategories } = useAppSelector((state) =>
    SubCategoryAdCreationSelector(state, REWARD_CATEGORY_ID.ZelloraRewards),
  );
  const filters = offerQueries.getFilters.useQuery();
  const branches = offerQueries.getMerchantBranches.useQuery(agencyId ?? skipToken);

  const offerTypes = filters.data?.offerTypes;
  const hasYearlyPlan = getPlansByType(plans).regular !== undefined;
  const options: OptionListsByKey = {
    categories: offerCategories.map(({ subCategoryId: id, subCategoryName: name, translation }) => ({
      id,
      name,
      translation,
    })),
    subCategories: Object.fromEntries(
      offerCategories.map(({ subCategoryId, subcategoriesArray }) => [subCategoryId, subcategoriesArray ?? []]),
    ),
    offerTypes: offerTypes && groupOfferTypes(offerTypes, hasYearlyPlan),
    redemptions: REDEMPTION_TYPES,
    branches: agencyId ? branches.data : [],
  };
  return {
    options,
    isLoading: filters.isFetching || branches.isFetching,
    load: ({ dataKey }: FormFieldSpec) => void (dataKey === 'branches' ? branches : filters).refetch(),
  };
}
