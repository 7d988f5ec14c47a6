import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import type { AdListItemRecord } from '@/services/records/adCards';
import type { AdDetailRecord, PropertyDetail, VehicleDetail } from '@/services/records/adDetails';
import type { ListedMainSiteAd } from '@/services/records/mainSiteAds';
import { IAdDetailActions as detail } from './adDetail/slice';
import { AdOptionsActions as options } from './adOptions/slice';
import { AuthActions as auth } from './auth/slice';
import { CategoryActions as categories, SubCategoryFeaturedActions as featured } from './categories/slice';
import { FavoriteActions as favourites } from './favourites/slice';
import { UserActiveAdActions as active, UserAdsListActions as adList } from './myAds/slice';
import { ClassifiedCreateActions as permission, AdPostingActions as posting } from './posting/slice';
import { RootReducers, type RootState } from './RootReducers';
import { SearchItemsActions as search } from './search/slice';
import { SearchHistoryActions as searches } from './searchHistory/slice';
import { SellerActiveAdActions as seller } from './sellerAds/slice';

const sofa: ListedMainSiteAd = { id: 123, title: 'Sofa' };
const car: AdListItemRecord = {
  adId: 123,
  title: 'Car',
  zelNextCategory: 'vehicles',
  price_measure: 'QAR',
  labels: [],
  actions: [],
  images: [],
};
const openedSofa: AdDetailRecord = { id: '123', poster: { uid: '55' } };
const openedDraft: AdDetailRecord = { id: 123, draft_id: 123 };
const openedCar: VehicleDetail = { adId: 123, zelNextCategory: 'vehicles', isZelNext: true, user: { id: 9 } };
const openedHome: PropertyDetail = {
  adId: 123,
  zelNextCategory: 'properties',
  isZelNext: true,
  isFavorite: false,
  relatedAds: [],
};

const user = { uid: 1, name: 'Amal' };
const signIn = auth.loginSuccess('token', user, 99);
const sellerAds = (id: number) => seller.sellerActiveAdRequest(false, id, id, '', 'Name');
const page = (user: string) => adList.userAdListRequest(false, 0, user, '', '', '', '', 'Cars', 'active');
const image = (order: number) => posting.adImageUploadingSuccess({ fid: order, width: 1, height: 1, order });
const models = [{ id: 1, name: 'Model' }];

type Expected = { [Slice in keyof RootState]?: object };

const cases: [what: string, actions: UnknownAction[], expected: Expected][] = [
  [
    "responses that arrive after the sign-out don't restore the user",
    [
      signIn,
      auth.logoutSuccess(),
      auth.refreshTokenSuccess('late', 5),
      auth.userDetailSuccess(user),
      auth.updateProfileSuccess(user, true),
      auth.verifiedUserProfile(),
    ],
    { auth: { authToken: '', auth: undefined, expiry: undefined, status: false } },
  ],
  [
    'the rewards tier is kept when the user record is updated',
    [auth.subscriptionTypeIdSuccess(4), signIn, auth.userDetailSuccess({ uid: 1, name: 'Amal B' })],
    { auth: { authToken: 'token', expiry: 99, auth: { uid: 1, name: 'Amal B', subscriptionTypeId: 4 } } },
  ],
  [
    'a sign-out keeps the settings of the device',
    [signIn, auth.switchBiometric(), auth.setConfigSetting({ gameball: true }), auth.logoutSuccess()],
    { auth: { biometric: true, config: { gameball: true }, authToken: '' } },
  ],

  [
    'ads with the same id are kept apart by back end and draft flag',
    [detail.adItemsDetail(openedCar), detail.adItemsDetail(openedDraft), detail.adItemsDetail(openedSofa)],
    { itemsDetail: { itemsDetail: [openedSofa, openedDraft, openedCar] } },
  ],
  [
    'an ad that is opened again is updated and moves to the front',
    [openedSofa, openedCar, { id: 123, title: 'New' }].map((ad) => detail.adItemsDetail(ad)),
    { itemsDetail: { itemsDetail: [{ id: 123, title: 'New' }, openedCar] } },
  ],
  [
    'only twenty opened ads are kept',
    Array.from({ length: 21 }, (_, id) => detail.adItemsDetail({ id })),
    { itemsDetail: { itemsDetail: Array.from({ length: 20 }, (_, index) => ({ id: 20 - index })) } },
  ],
  [
    "changes to other ads don't end the loading state",
    [
      detail.adItemsDetail(openedSofa),
      detail.adItemsDetail(openedCar),
      detail.sendAdDetailRequest(5),
      detail.removeRecentAd(7, ''),
      detail.removePropertyRecentAd(),
      detail.updateRelatedAds(123, [car], ['123'], 'vehicles'),
      detail.updateAdDetailFavoriteStatus('123', false, 'vehicles'),
    ],
    {
      itemsDetail: {
        loading: { SEND_AD_DETAIL_REQUEST: '/5' },
        itemsDetail: [{ favorite: false, isFavorite: false, relatedAds: [{ ...car, isFavorite: false }] }, openedSofa],
      },
    },
  ],
  [
    'ads that the main site sent before their category moved to another back end are removed',
    [
      ...[openedSofa, { ...openedHome, category_id: 100561 }, { id: 7, category_id: 100561 }, openedCar].map((ad) =>
        detail.adItemsDetail(ad),
      ),
      detail.removePropertyRecentAd(),
    ],
    { itemsDetail: { itemsDetail: [openedCar, { adId: 123, zelNextCategory: 'properties' }, openedSofa] } },
  ],
  [
    'each ad has its own loading state, and a newer request of the same type replaces an older one',
    [
      detail.sendAdDetailRequest(123),
      detail.sendZelNextDetailRequest(123),
      detail.sendJobDetailRequest(7),
      detail.sendJobDetailRequest(8),
      detail.adItemsDetail(openedSofa),
      detail.adItemsDetailFailure('/8'),
    ],
    { itemsDetail: { loading: { SEND_ZEL_NEXT_DETAIL_REQUEST: 'vehicles/123' }, itemsDetail: [openedSofa] } },
  ],
  [
    'a property that reloads keeps its related ads and favourite status until new ones arrive',
    [
      detail.adItemsDetail(openedHome),
      detail.updateRelatedAds(123, [car], [123], 'properties'),
      detail.adItemsDetail({ ...openedHome, title: 'New' }),
      detail.updateRelatedAds(5, [], undefined, 'properties'),
    ],
    { itemsDetail: { itemsDetail: [{ title: 'New', isFavorite: true, relatedAds: [{ adId: 123 }] }] } },
  ],
  [
    "the user's own ads are removed from the recently viewed ones",
    [...[openedCar, openedSofa, { id: 7 }].map((ad) => detail.adItemsDetail(ad)), detail.removeOwnerAdsDetail(55, '9')],
    { itemsDetail: { itemsDetail: [{ id: 7 }] } },
  ],

  [
    'a search from another screen starts with an empty list',
    [
      search.searchItemsRequest(false, {}, 'one'),
      search.searchItemsSuccess([sofa], 1, true, 40),
      search.searchJobItemsRequest(false, {}, 'two'),
    ],
    { searchItems: { listKey: 'two', searchItems: [], page: 0, fetching: true } },
  ],
  [
    'a screen that closes late only clears its own search',
    [
      search.searchItemsRequest(false, {}, 'two'),
      search.searchItemsSuccess([sofa], 1, true, 40),
      search.searchItemsSuccess([car], 2, false, 2),
      search.markSearchItemFavorite([123]),
      search.searchItemsClear(false, 'one'),
    ],
    { searchItems: { searchItems: [sofa, { ...car, isFavorite: true }], hasMore: false, page: 2 } },
  ],
  [
    'the search history is sorted by time, even for numeric keywords',
    ['2020', 'sofa', '7', 'sofa'].map((key) => searches.addSearchItem({ key, categoryId: 1 })),
    { searchHistory: { history: [{ key: 'sofa' }, { key: '7' }, { key: '2020' }] } },
  ],

  [
    'the ads are cleared when another seller is opened, but not for the same one',
    [sellerAds(1), seller.sellerActiveAdSuccess({ Cars: [car] }), sellerAds(1), sellerAds(2)],
    { sellerActiveAds: { sellerAdItems: undefined, fetching: true } },
  ],
  [
    'the full list is cleared when another user is opened',
    [page('1'), adList.userAdListSuccess([car], 1, true), page('2')],
    { userAdList: { items: [], page: 0, hasMore: false } },
  ],
  [
    'the next page is added to the previous ones',
    [page('1'), adList.userAdListSuccess([car], 1, true), page('1'), adList.userAdListSuccess([sofa], 2, false)],
    { userAdList: { items: [car, sofa], page: 2, hasMore: false } },
  ],
  [
    "one action sets all tabs of the user's own ads to loading",
    [active.initialListingLoading()],
    { userActiveAds: { fetching: true }, userDraftAds: { fetching: true }, userHistoryAds: { fetching: true } },
  ],

  [
    'removing a favourite also reduces the count',
    [
      favourites.favoriteItemsSuccess({ Cars: [car], Other: [sofa] }),
      favourites.favoriteItemCountSuccess(2),
      favourites.updateFavoriteItemSuccess('123', false, 'Cars'),
      favourites.updateFavoriteItemSuccess(4, false, 'Other'),
    ],
    { favouriteItems: { favouriteItems: { Cars: [], Other: [sofa] }, count: 1 } },
  ],
  [
    "a car's form keeps its models while others are searched",
    [
      options.getZelNextCarOptionsSuccess({ vehicleModels: models }),
      options.getZelNextCarOptionsRequestByName('Nissan'),
      options.getZelNextCarOptionsSuccess({ vehicleModels: [] }, true),
    ],
    { optionsList: { carFilters: { vehicleModels: models }, searchedCars: { vehicleModels: [] } } },
  ],
  [
    'the favourite flag of each back end is updated',
    [
      featured.subCategoryFeaturedSuccess({ 1: [sofa], 2: [car] }),
      featured.subCategoryFeaturedFavoriteStatus(1, '123', true),
      featured.subCategoryFeaturedFavoriteStatus(1, '123', true, 'vehicles'),
    ],
    { subCategoryFeatured: { featuredItems: { 1: [{ favorite: true }], 2: [{ isFavorite: true }] } } },
  ],

  [
    'new ad counts are merged into the stored categories',
    [
      categories.getCategorySuccess([
        { id: 1, name: 'Cars', count: 5 },
        { id: 2, name: 'Gone' },
      ]),
      categories.getCategorySuccess(
        [
          { id: 3, name: 'New' },
          { id: 1, name: 'Cars', children: 2 },
        ],
        true,
      ),
    ],
    { categoryData: { categories: [{ id: 3 }, { id: 1, count: 5, children: 2 }] } },
  ],

  [
    "another make's models and trims cannot be picked",
    [
      options.getZelNextCarOptionsSuccess({ vehicleMakes: models, vehicleModels: models, vehicleTrims: models }),
      options.getZelNextCarOptionsRequest(2),
    ],
    { optionsList: { carFilters: { vehicleMakes: models, vehicleModels: undefined, vehicleTrims: undefined } } },
  ],
  [
    "another model's trims cannot be picked",
    [
      options.getZelNextCarOptionsSuccess({ vehicleModels: models, vehicleTrims: models }),
      options.getZelNextCarOptionsRequest(2, 3),
    ],
    { optionsList: { carFilters: { vehicleModels: models, vehicleTrims: undefined } } },
  ],

  [
    'the form can still read the permission after the check is reset',
    [
      permission.checkStatusRequest(1, []),
      permission.checkPropertiesStatusSuccess(0, 4, undefined, { userId: 5 }),
      permission.checkStatusSuccess(true, true),
      permission.updatePropertiesAgentContact('+1', '+2'),
    ],
    {
      classifiedCreate: {
        fetching: false,
        status: true,
        properties: { userType: 4, agent: { userId: 5, contactMobile: '+1', contactWhatsapp: '+2' } },
      },
    },
  ],
  [
    'uploaded pictures stay in the order in which they were added',
    [posting.uploadAdFiles({}, 'Form', '', 1), image(3), image(1), image(2)],
    { adPosting: { uploadedImages: [{ order: 3 }, { order: 1 }, { order: 2 }] } },
  ],
];

test.each(cases)('%s', (_, actions, expected) => {
  expect(actions.reduce<RootState | undefined>(RootReducers, undefined)).toMatchObject(expected);
});
