import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import type { AdListItemRecord } from '@/services/records/adCards';
import type { AdDetailRecord, PropertyDetail, VehicleDetail } from '@/services/records/adDetails';
import type { SiteItem } from '@/services/records/siteAds';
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

const sofa: SiteItem = { id: 123, title: 'Sofa' };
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

const amal = { uid: 1, name: 'Amal' };
const signIn = auth.loginSuccess('token', amal, 99);
const sellerAds = (id: number) => seller.sellerActiveAdRequest(false, id, id, '', 'Name');
const page = (user: string) => adList.userAdListRequest(false, 0, user, '', '', '', '', 'Cars', 'active');
const image = (order: number) => posting.adImageUploadingSuccess({ fid: order, width: 1, height: 1, order });
const models = [{ id: 1, name: 'Model' }];

type Expected = { [Slice in keyof RootState]?: object };

const cases: [what: string, actions: UnknownAction[], expected: Expected][] = [
  [
    'replies that come after the sign-out bring nobody back',
    [
      signIn,
      auth.logoutSuccess(),
      auth.refreshTokenSuccess('late', 5),
      auth.userDetailSuccess(amal),
      auth.updateProfileSuccess(amal, true),
      auth.verifiedUserProfile(),
    ],
    { auth: { authToken: '', auth: undefined, expiry: undefined, status: false } },
  ],
  [
    'the rewards tier outlives each new record of the user',
    [auth.subscriptionTypeIdSuccess(4), signIn, auth.userDetailSuccess({ uid: 1, name: 'Amal B' })],
    { auth: { authToken: 'token', expiry: 99, auth: { uid: 1, name: 'Amal B', subscriptionTypeId: 4 } } },
  ],
  [
    'a sign-out leaves the device its settings',
    [signIn, auth.switchBiometric(), auth.setConfigSetting({ gameball: true }), auth.logoutSuccess()],
    { auth: { biometric: true, config: { gameball: true }, authToken: '' } },
  ],

  [
    'a sofa, its draft and a car of one number are three ads',
    [detail.adItemsDetail(openedCar), detail.adItemsDetail(openedDraft), detail.adItemsDetail(openedSofa)],
    { itemsDetail: { itemsDetail: [openedSofa, openedDraft, openedCar] } },
  ],
  [
    'an ad opened again comes first, with what is new in it',
    [openedSofa, openedCar, { id: 123, title: 'New' }].map((ad) => detail.adItemsDetail(ad)),
    { itemsDetail: { itemsDetail: [{ id: 123, title: 'New' }, openedCar] } },
  ],
  [
    'twenty opened ads are kept',
    Array.from({ length: 21 }, (_, id) => detail.adItemsDetail({ id })),
    { itemsDetail: { itemsDetail: Array.from({ length: 20 }, (_, index) => ({ id: 20 - index })) } },
  ],
  [
    'what happens to other ads does not end a load',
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
    'of two ads that load, the end of one is not the end of the other; a newer request takes the place of an older',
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
    'a property that loads again keeps its related ads and its mark until their own answer is here',
    [
      detail.adItemsDetail(openedHome),
      detail.updateRelatedAds(123, [car], [123], 'properties'),
      detail.adItemsDetail({ ...openedHome, title: 'New' }),
      detail.updateRelatedAds(5, [], undefined, 'properties'),
    ],
    { itemsDetail: { itemsDetail: [{ title: 'New', isFavorite: true, relatedAds: [{ adId: 123 }] }] } },
  ],
  [
    'a user who leaves takes the own ads along',
    [...[openedCar, openedSofa, { id: 7 }].map((ad) => detail.adItemsDetail(ad)), detail.removeOwnerAdsDetail(55, '9')],
    { itemsDetail: { itemsDetail: [{ id: 7 }] } },
  ],

  [
    'the search of another screen starts from empty',
    [
      search.searchItemsRequest(false, {}, 'one'),
      search.searchItemsSuccess([sofa], 1, true, 40),
      search.searchJobItemsRequest(false, {}, 'two'),
    ],
    { searchItems: { of: 'two', searchItems: [], page: 0, fetching: true } },
  ],
  [
    'a screen that leaves late clears its own search alone',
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
    'searches stand by time, also those that are numbers',
    ['2020', 'sofa', '7', 'sofa'].map((key) => searches.addSearchItem({ key, categoryId: 1 })),
    { searchHistory: { history: [{ key: 'sofa' }, { key: '7' }, { key: '2020' }] } },
  ],

  [
    'another seller starts from empty, the same one does not',
    [sellerAds(1), seller.sellerActiveAdSuccess({ Cars: [car] }), sellerAds(1), sellerAds(2)],
    { sellerActiveAds: { sellerAdItems: undefined, fetching: true } },
  ],
  [
    'the pages of another user start from empty',
    [page('1'), adList.userAdListSuccess([car], 1, true), page('2')],
    { userAdList: { items: [], page: 0, hasMore: false } },
  ],
  [
    'the next page follows the one before',
    [page('1'), adList.userAdListSuccess([car], 1, true), page('1'), adList.userAdListSuccess([sofa], 2, false)],
    { userAdList: { items: [car, sofa], page: 2, hasMore: false } },
  ],
  [
    'one action starts the three tabs of the own ads',
    [active.initialListingLoading()],
    { userActiveAds: { fetching: true }, userDraftAds: { fetching: true }, userHistoryAds: { fetching: true } },
  ],

  [
    'a favourite leaves its section, and the count with it',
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
    'each back end has its own mark for a favourite',
    [
      featured.subCategoryFeaturedSuccess({ 1: [sofa], 2: [car] }),
      featured.subCategoryFeaturedFavoriteStatus(1, '123', true),
      featured.subCategoryFeaturedFavoriteStatus(1, '123', true, 'vehicles'),
    ],
    { subCategoryFeatured: { featuredItems: { 1: [{ favorite: true }], 2: [{ isFavorite: true }] } } },
  ],

  [
    'fresh counts lie over the stored categories',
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
    'a granted check has ended; the form goes on reading what it found',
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
    'pictures stay in the order in which they are handed over',
    [posting.uploadAdFiles({}, 'Form', '', 1), image(3), image(1), image(2)],
    { adPosting: { uploadedImages: [{ order: 3 }, { order: 1 }, { order: 2 }] } },
  ],
];

test.each(cases)('%s', (_, actions, expected) => {
  expect(actions.reduce<RootState | undefined>(RootReducers, undefined)).toMatchObject(expected);
});
