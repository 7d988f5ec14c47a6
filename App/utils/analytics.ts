import dayjs from 'dayjs';
import { ENV, type Environment } from '@/config/EnvironmentConfig';
import { analytics, type EventParameters } from '@/platform/analytics';
import { platformName } from '@/platform/flags';
import { getAppVersion } from './device';
import { getSingleValue } from './ValueHelpers';

/** Today's date, such as "2024-03-05", with ASCII digits in all languages. */
const today = () => dayjs().locale('en').format('YYYY-MM-DD');

export function firebaseAnalyticsEvent(name: string, parameters: EventParameters = {}) {
  analytics.event(name, { version: getAppVersion(), date: today(), ...parameters });
}

export type AnalyticsEventParams = Readonly<Record<string, string>>;

type Id = string | number | null;

export const valueOrDash = (value?: Id) => String(value ?? '') || '-';

type CategoryNames = {
  categoryId?: Id;
  categoryName?: string;
  subCategoryId?: Id | readonly Id[];
  subCategoryName?: string | readonly string[];
};

export const toCategoryEventParams = ({ categoryId, categoryName, subCategoryId, subCategoryName }: CategoryNames) => ({
  categoryId: valueOrDash(categoryId),
  categoryName: valueOrDash(categoryName),
  subCategoryId: valueOrDash(getSingleValue<Id>(subCategoryId ?? null)),
  subCategoryName: valueOrDash(getSingleValue<string>(subCategoryName ?? '')),
});

export type AnalyticsRecordType = 'impression' | 'view' | 'call' | 'sms' | 'whatsapp' | 'email' | 'apply';

type IndexHeader = { index: { _index: string; _type: AnalyticsRecordType; _id: string } };

type AnalyticsDocument = {
  event_source: typeof platformName;
  entity_type: 'node';
  entity_id: string;
  url: string;
  bundle: string;
  entity_uid: string;
  uid: string;
};

export type AnalyticsBulkRecord = [IndexHeader, AnalyticsDocument];

/** Payload of a bulk request to the in-house analytics: each document follows its header. */
export type ZelAnalyticsBody = (IndexHeader | AnalyticsDocument)[];

const INDEX_PREFIXES: Record<Environment, string> = {
  dev: 'analytics-dev-',
  qa: 'analytics-test-',
  prod: 'analytics-live-',
};

/**
 * Creates the record of an event for the in-house analytics. `bundle` is the ad's type, and `screen` the name of the
 * screen where the event happened.
 */
export function zelAnalytics(
  type: AnalyticsRecordType,
  userId: string,
  entityId: string,
  bundle: string,
  screen: string,
  ownerId: string,
): AnalyticsBulkRecord {
  return [
    { index: { _index: INDEX_PREFIXES[ENV] + today(), _type: type, _id: `U${userId}ETYPEnodeEID${entityId}` } },
    {
      event_source: platformName,
      entity_type: 'node',
      entity_id: entityId,
      url: screen,
      bundle,
      entity_uid: ownerId,
      uid: userId,
    },
  ];
}
