import { createApi } from '@reduxjs/toolkit/query/react';
import {
  type AnalyticsLead,
  type AnalyticType,
  API_METHODS,
  NEXT_VERTICALS,
  type NextVertical,
} from '@/config/CommonEnums';
import { END_POINTS, SHARED_URL } from '@/config/EnvironmentConfig';
import { device } from '@/platform/device';
import { platformName } from '@/platform/flags';
import { type DeviceInfoRecord, getDeviceId, getSessionId } from '@/utils/device';
import { asks, createHttpBaseQuery } from './createHttpBaseQuery';
import { category } from './records/categories';
import { featuredAds, wholeHome } from './records/home';
import { outcome } from './records/outcomes';
import { payment, subscriptionPackage } from './records/packages';
import { anything, type Id, list, turned } from './records/readers';
import { type Settings, settings } from './records/settings';
import { serializeParams, transformCategory } from './sharedHelpers';
import { packagesReset } from './storeHolder';

/** An analytics event about ads of a newer back end. */
export interface VerticalAnalyticsEvent {
  vertical: NextVertical;
  type: AnalyticType;
  impressions?: readonly number[];
  adId?: Id;
  /** Name of the route where the event happened. */
  url?: string;
  lead?: AnalyticsLead;
  number?: string;
  userId?: Id;
}

interface CategoriesQuery {
  categoryId?: Id;
  subCategoryId?: Id;
  isDrupal8?: Id;
  bundle?: string;
  fieldName?: string;
  forceRefetch?: boolean;
}

const categoriesSchema = turned(list(category), transformCategory);
/** There are always top categories: an empty list counts as a failed request. */
const topCategoriesSchema = turned(categoriesSchema, (nodes) => (nodes.length ? nodes : undefined));

/** Response to a purchase: if `status` is "SUCCESS", `checkoutUrl` is the payment page. */
const checkoutSchema = turned(payment, ({ result, ...response }) => ({
  ...response,
  result: { checkoutUrl: result?.checkout_url },
}));

const getSecondPageQuery = (itemKey: Id) =>
  itemKey === 'featured' ? { category: itemKey, curPage: 2 } : { categoryId: itemKey, curPage: 2 };

/** For requests that the user didn't start: a failure shows no message. */
const backgroundOptions = { showError: false };

export const SharedApi = createApi({
  reducerPath: 'SharedApi',
  baseQuery: createHttpBaseQuery({ baseURL: SHARED_URL }),
  endpoints: (build) => ({
    getCategoriesData: build.query({
      ...asks(categoriesSchema, (body: CategoriesQuery) => ({
        url: END_POINTS.categoriesCount,
        body,
        ...(!body.categoryId && { answer: topCategoriesSchema }),
      })),
      forceRefetch: ({ currentArg }) => currentArg?.forceRefetch === true,
    }),

    getHomeFeaturedAds: build.query(
      asks(featuredAds, ({ itemKey }: { itemKey?: Id }) => ({
        url: END_POINTS.homeFeaturedAds,
        ...(itemKey ? { body: getSecondPageQuery(itemKey) } : { answer: wholeHome }),
      })),
    ),

    getConfigSettings: build.query({
      ...asks<Settings, void>(settings, () => ({ url: END_POINTS.configSettings })),
      extraOptions: backgroundOptions,
    }),

    getSubscriptions: build.query({
      ...asks(list(subscriptionPackage), ({ subscriptionType }: { subscriptionType?: Id | readonly Id[] }) => ({
        url: `${END_POINTS.subscriptions}?${serializeParams({ vertical: NEXT_VERTICALS.REWARDS, subscriptionType })}`,
      })),
      async onQueryStarted(_, { dispatch, queryFulfilled }) {
        await queryFulfilled.catch(() => undefined);
        dispatch(packagesReset);
      },
    }),

    reportAd: build.mutation(
      asks(outcome, ({ entity_id }: { entity_id: Id }) => ({
        url: END_POINTS.report,
        method: API_METHODS.POST,
        body: { entity_id },
      })),
    ),

    pay: build.mutation(
      asks(checkoutSchema, (body: object) => ({ url: END_POINTS.pay, method: API_METHODS.POST, body })),
    ),

    registerDevice: build.mutation({
      ...asks(anything, ({ fcmToken, deviceId, deviceName, deviceModel }: { fcmToken: string } & DeviceInfoRecord) => ({
        url: END_POINTS.devicesRegister,
        method: API_METHODS.POST,
        body: { fcmToken, deviceId, deviceName, deviceModel, deviceType: platformName },
      })),
      extraOptions: backgroundOptions,
    }),

    callAnalytics: build.mutation<number, VerticalAnalyticsEvent>({
      extraOptions: backgroundOptions,
      async queryFn({ vertical, type, ...body }, _, __, baseQuery) {
        const headers = {
          'user-agent': `${platformName}/${device.systemVersion()}`,
          'x-browser-id': await getDeviceId(),
          'x-session-id': await getSessionId(),
        };
        const config = { headers, params: { vertical, type } };
        const result = await baseQuery({ url: END_POINTS.analytics, method: API_METHODS.POST, body, config });
        return result.error ? { error: result.error } : { data: Number(result.data) };
      },
    }),
  }),
});

export const sharedEndpoints = SharedApi.endpoints;

export const { useGetHomeFeaturedAdsQuery, useGetSubscriptionsQuery, usePayMutation } = SharedApi;
