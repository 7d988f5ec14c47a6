import { toSellerCards } from '../selectors/adCards';
import { createSectionListSelector } from '../selectors/sections';

export const SellerActiveMainListSelector = createSectionListSelector({
  selectState: (state) => state.sellerActiveAds,
  selectAds: (state) => state.sellerActiveAds.sellerAdItems,
  selectOwnerId: (state) => state.sellerActiveAds.listKey,
  toCards: toSellerCards,
});
