import dayjs from 'dayjs';
import { ENV, type Environment } from '@/config/EnvironmentConfig';
import { analytics, type EventParameters } from '@/platform/analytics';
import { platformName } from '@/platform/flags';
import { getAppVersion } from './device';
import { getSingleValue } from './ValueHelpers';

/** "2024-03-05", in ASCII digits whatever the language. */
const today = () => dayjs().locale('en').format('YYYY-MM-DD');

/** Every event says the app's version and the day; the caller's own values win. */
export function firebaseAnalyticsEvent(name: string, parameters: EventParameters = {}) {
  analytics.event(name, { version: getAppVersion(), date: today(), ...parameters });
}

/** What the events about one ad have in common. */
export type AnalyticsData = Readonly<Record<string, string>>;

type Id = string | number | null;

/** Events say "-" where something is not known. */
export const orDash = (value?: Id) => String(value ?? '') || '-';

type Scope = {
  categoryId?: Id;
  categoryName?: string;
  subCategoryId?: Id | readonly Id[];
  subCategoryName?: string | readonly string[];
};

/** Where an ad belongs, as events say it: of a path of sub-categories only the last one. */
export const scopeInEvent = ({ categoryId, categoryName, subCategoryId, subCategoryName }: Scope) => ({
  categoryId: orDash(categoryId),
  categoryName: orDash(categoryName),
  subCategoryId: orDash(getSingleValue<Id>(subCategoryId ?? null)),
  subCategoryName: orDash(getSingleValue<string>(subCategoryName ?? '')),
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

/** One record of the in-house index. */
export type AnalyticsBulkRecord = [IndexHeader, AnalyticsDocument];

/** What one post carries: the records of a batch joined, `records.flat()`. */
export type ZelAnalyticsBody = (IndexHeader | AnalyticsDocument)[];

const indexes: Record<Environment, string> = { dev: 'analytics-dev-', qa: 'analytics-test-', prod: 'analytics-live-' };

export function zelAnalytics(
  type: AnalyticsRecordType,
  userId: string,
  entityId: string,
  bundle: string,
  screen: string,
  ownerId: string,
): AnalyticsBulkRecord {
  return [
    { index: { _index: indexes[ENV] + today(), _type: type, _id: `U${userId}ETYPEnodeEID${entityId}` } },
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
