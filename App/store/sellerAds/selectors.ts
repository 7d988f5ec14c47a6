import { toSellerCards } from '../selectors/adCards';
import { createSectionListSelector } from '../selectors/sections';

export const SellerActiveMainListSelector = createSectionListSelector(
  (state) => state.sellerActiveAds,
  (state) => state.sellerActiveAds.sellerAdItems,
  (state) => state.sellerActiveAds.listKey,
  toSellerCards,
);
