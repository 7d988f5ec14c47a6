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
import { createHttpBaseQuery } from './createHttpBaseQuery';
import { itemsOf } from './params';
import type { Id } from './records';
import type { CategoryNode, FeaturedAdsReply, PayReply, StatusReply } from './replies';
import { serializeParams, transformCategory } from './sharedHelpers';
import { packagesReset } from './storeHolder';

/** Something that users did with the ads of a newer back end. */
export interface VerticalAnalyticsEvent {
  vertical: NextVertical;
  type: AnalyticType;
  /** The ads shown in a list. */
  impressions?: readonly number[];
  adId?: Id;
  /** The route where it happened. */
  url?: string;
  lead?: AnalyticsLead;
  number?: string;
  userId?: Id;
}

/** A switch that the shared service sets for every start of the app. */
export type ConfigSettingEntry =
  | { name: 'raffle_toggle'; value?: Readonly<Record<string, string>> }
  | { name: 'game_ball' | 'rewards_subscription'; value?: { switch?: boolean } };

export interface SubscriptionPackage {
  id: number;
  name: string;
  title?: string;
  description?: string;
  /** In QAR. */
  fee: number;
  discountedPrice: number;
  subscriptionTypeId?: number;
}

export interface CategoriesQuery {
  categoryId?: Id;
  subCategoryId?: Id;
  isDrupal8?: Id;
  bundle?: string;
  fieldName?: string;
  /** Asks the server even when the answer is cached. */
  forceRefetch?: boolean;
}

/** What became of a payment: with the status "SUCCESS" its page is ready to open. */
export interface PayResult {
  status?: string | null;
  message?: string | null;
  result: { checkoutUrl?: string };
}

/** Amounts come in thousandths. */
const inQAR = (amount?: number | null) => (amount && amount > 0 ? amount / 1000 : (amount ?? 0));

const secondPage = (itemKey?: Id) => {
  if (!itemKey) return undefined;
  return itemKey === 'featured' ? { category: itemKey, curPage: 2 } : { categoryId: itemKey, curPage: 2 };
};

/** The user has not asked for it, and hears nothing when it fails. */
const inBackground = { showError: false };

export const SharedApi = createApi({
  reducerPath: 'SharedApi',
  baseQuery: createHttpBaseQuery({ baseURL: SHARED_URL }),
  endpoints: (build) => ({
    getCategoriesData: build.query<CategoryNode[], CategoriesQuery>({
      query: (body) => ({ url: END_POINTS.categoriesCount, body }),
      transformResponse: (nodes: readonly CategoryNode[] | null) => transformCategory(nodes),
      forceRefetch: ({ currentArg }) => currentArg?.forceRefetch === true,
    }),

    getHomeFeaturedAds: build.query<FeaturedAdsReply, { itemKey?: Id }>({
      query: ({ itemKey }) => ({ url: END_POINTS.homeFeaturedAds, body: secondPage(itemKey) }),
    }),

    getConfigSettings: build.query<readonly ConfigSettingEntry[], void>({
      query: () => ({ url: END_POINTS.configSettings }),
      extraOptions: inBackground,
    }),

    getSubscriptions: build.query<SubscriptionPackage[], { subscriptionType?: Id | readonly Id[] }>({
      query: ({ subscriptionType }) => ({
        url: `${END_POINTS.subscriptions}?${serializeParams({ vertical: NEXT_VERTICALS.REWARDS, subscriptionType })}`,
      }),
      transformResponse: (packages: readonly SubscriptionPackage[] | null) =>
        itemsOf(packages).map((offered) => ({
          ...offered,
          fee: inQAR(offered.fee),
          discountedPrice: inQAR(offered.discountedPrice),
        })),
      async onQueryStarted(_, { dispatch, queryFulfilled }) {
        await queryFulfilled.catch(() => undefined);
        dispatch(packagesReset);
      },
    }),

    reportAd: build.mutation<StatusReply, { entity_id: Id }>({
      query: ({ entity_id }) => ({ url: END_POINTS.report, method: API_METHODS.POST, body: { entity_id } }),
    }),

    pay: build.mutation<PayResult, object>({
      query: (body) => ({ url: END_POINTS.pay, method: API_METHODS.POST, body }),
      transformResponse: (reply: PayReply) => ({ ...reply, result: { checkoutUrl: reply?.result?.checkout_url } }),
    }),

    registerDevice: build.mutation<unknown, { fcmToken: string } & DeviceInfoRecord>({
      query: ({ fcmToken, deviceId, deviceName, deviceModel }) => ({
        url: END_POINTS.devicesRegister,
        method: API_METHODS.POST,
        body: { fcmToken, deviceId, deviceName, deviceModel, deviceType: platformName },
      }),
      extraOptions: inBackground,
    }),

    callAnalytics: build.mutation<number, VerticalAnalyticsEvent>({
      extraOptions: inBackground,
      async queryFn({ vertical, type, ...body }, _, __, baseQuery) {
        const headers = {
          'user-agent': `${platformName}/${device.systemVersion()}`,
          'x-browser-id': await getDeviceId(),
          'x-session-id': await getSessionId(),
        };
        const config = { headers, params: { vertical, type } };
        const answer = await baseQuery({ url: END_POINTS.analytics, method: API_METHODS.POST, body, config });
        return answer.error ? { error: answer.error } : { data: Number(answer.data) };
      },
    }),
  }),
});

export const sharedEndpoints = SharedApi.endpoints;

export const { useGetHomeFeaturedAdsQuery, useLazyGetHomeFeaturedAdsQuery, useGetSubscriptionsQuery, usePayMutation } =
  SharedApi;
