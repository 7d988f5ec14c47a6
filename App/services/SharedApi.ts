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

interface CategoriesQuery {
  categoryId?: Id;
  subCategoryId?: Id;
  isDrupal8?: Id;
  bundle?: string;
  fieldName?: string;
  /** Asks the server even when the answer is cached. */
  forceRefetch?: boolean;
}

const categories = turned(list(category), transformCategory);
/** A level below them may well be empty. */
const topCategories = turned(categories, (all) => (all.length ? all : undefined));

/** With the status "SUCCESS" the page to pay at is ready to open. */
const checkout = turned(payment, ({ result, ...reply }) => ({
  ...reply,
  result: { checkoutUrl: result?.checkout_url },
}));

const secondPage = (itemKey: Id) =>
  itemKey === 'featured' ? { category: itemKey, curPage: 2 } : { categoryId: itemKey, curPage: 2 };

/** The user has not asked for it, and hears nothing when it fails. */
const inBackground = { showError: false };

export const SharedApi = createApi({
  reducerPath: 'SharedApi',
  baseQuery: createHttpBaseQuery({ baseURL: SHARED_URL }),
  endpoints: (build) => ({
    getCategoriesData: build.query({
      ...asks(categories, (body: CategoriesQuery) => ({
        url: END_POINTS.categoriesCount,
        body,
        ...(!body.categoryId && { answer: topCategories }),
      })),
      forceRefetch: ({ currentArg }) => currentArg?.forceRefetch === true,
    }),

    getHomeFeaturedAds: build.query(
      asks(featuredAds, ({ itemKey }: { itemKey?: Id }) => ({
        url: END_POINTS.homeFeaturedAds,
        ...(itemKey ? { body: secondPage(itemKey) } : { answer: wholeHome }),
      })),
    ),

    getConfigSettings: build.query({
      ...asks<Settings, void>(settings, () => ({ url: END_POINTS.configSettings })),
      extraOptions: inBackground,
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

    pay: build.mutation(asks(checkout, (body: object) => ({ url: END_POINTS.pay, method: API_METHODS.POST, body }))),

    registerDevice: build.mutation({
      ...asks(anything, ({ fcmToken, deviceId, deviceName, deviceModel }: { fcmToken: string } & DeviceInfoRecord) => ({
        url: END_POINTS.devicesRegister,
        method: API_METHODS.POST,
        body: { fcmToken, deviceId, deviceName, deviceModel, deviceType: platformName },
      })),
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

export const { useGetHomeFeaturedAdsQuery, useGetSubscriptionsQuery, usePayMutation } = SharedApi;
