import { createApi } from '@reduxjs/toolkit/query/react';
import {
  type AnalyticsEventType,
  type AnalyticsLeadType,
  API_METHODS,
  NEXT_VERTICALS,
  type VerticalId,
} from '@/config/CommonEnums';
import { END_POINTS, SHARED_URL } from '@/config/EnvironmentConfig';
import { device } from '@/platform/device';
import { platformName } from '@/platform/flags';
import { type DeviceInfoRecord, getDeviceId, getSessionId } from '@/utils/device';
import { createHttpBaseQuery, defineEndpoint } from './createHttpBaseQuery';
import { categorySchema } from './records/categories';
import { featuredAdsSchema, homeScreenSchema } from './records/home';
import { purchaseResponseSchema, subscriptionPackageSchema } from './records/packages';
import { statusResponseSchema } from './records/responses';
import { array, type Id, transform, unknown } from './records/schema';
import { type RemoteConfig, remoteConfigSchema } from './records/settings';
import { serializeParams, transformCategory } from './sharedHelpers';
import { resetPackagesAction } from './storeHolder';

/** An analytics event about ads. `vertical` is the id of their back end: vehicles, properties or rewards. */
export interface VerticalAnalyticsEvent {
  vertical: VerticalId;
  type: AnalyticsEventType;
  impressions?: readonly number[];
  adId?: Id;
  /** Name of the route where the event happened. */
  url?: string;
  lead?: AnalyticsLeadType;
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

const categoriesSchema = transform(array(categorySchema), transformCategory);
/** Rejects an empty list, so that the request counts as failed. There is always at least one top-level category. */
const topLevelCategoriesSchema = transform(categoriesSchema, (nodes) => (nodes.length ? nodes : undefined));

const checkoutSchema = transform(purchaseResponseSchema, ({ result, ...response }) => ({
  ...response,
  result: { checkoutUrl: result?.checkout_url },
}));

const getSecondPageQuery = (itemKey: Id) =>
  itemKey === 'featured' ? { category: itemKey, curPage: 2 } : { categoryId: itemKey, curPage: 2 };

/** Options for requests that the user didn't start: if they fail, no error message is shown. */
const backgroundOptions = { showError: false };

export const SharedApi = createApi({
  reducerPath: 'SharedApi',
  baseQuery: createHttpBaseQuery({ baseURL: SHARED_URL }),
  endpoints: (build) => ({
    getCategoriesData: build.query({
      ...defineEndpoint(categoriesSchema, (body: CategoriesQuery) => ({
        url: END_POINTS.categoriesCount,
        body,
        ...(!body.categoryId && { schema: topLevelCategoriesSchema }),
      })),
      forceRefetch: ({ currentArg }) => currentArg?.forceRefetch === true,
    }),

    getHomeFeaturedAds: build.query(
      defineEndpoint(featuredAdsSchema, ({ itemKey }: { itemKey?: Id }) => ({
        url: END_POINTS.homeFeaturedAds,
        ...(itemKey ? { body: getSecondPageQuery(itemKey) } : { schema: homeScreenSchema }),
      })),
    ),

    getConfigSettings: build.query({
      ...defineEndpoint<RemoteConfig, void>(remoteConfigSchema, () => ({ url: END_POINTS.configSettings })),
      extraOptions: backgroundOptions,
    }),

    getSubscriptions: build.query({
      ...defineEndpoint(
        array(subscriptionPackageSchema),
        ({ subscriptionType }: { subscriptionType?: Id | readonly Id[] }) => ({
          url: `${END_POINTS.subscriptions}?${serializeParams({ vertical: NEXT_VERTICALS.REWARDS, subscriptionType })}`,
        }),
      ),
      async onQueryStarted(_, { dispatch, queryFulfilled }) {
        await queryFulfilled.catch(() => undefined);
        dispatch(resetPackagesAction);
      },
    }),

    reportAd: build.mutation(
      defineEndpoint(statusResponseSchema, ({ entity_id }: { entity_id: Id }) => ({
        url: END_POINTS.report,
        method: API_METHODS.POST,
        body: { entity_id },
      })),
    ),

    pay: build.mutation(
      defineEndpoint(checkoutSchema, (body: object) => ({ url: END_POINTS.pay, method: API_METHODS.POST, body })),
    ),

    registerDevice: build.mutation({
      ...defineEndpoint(
        unknown,
        ({ fcmToken, deviceId, deviceName, deviceModel }: { fcmToken: string } & DeviceInfoRecord) => ({
          url: END_POINTS.devicesRegister,
          method: API_METHODS.POST,
          body: { fcmToken, deviceId, deviceName, deviceModel, deviceType: platformName },
        }),
      ),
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

export const { useGetHomeFeaturedAdsQuery, useLazyGetHomeFeaturedAdsQuery, useGetSubscriptionsQuery, usePayMutation } =
  SharedApi;
