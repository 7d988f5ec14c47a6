import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderOnHomeScreen } from '@/components/testing/renderOnHomeScreen';
import { STATUS_ACTIONS_IDS as ids } from '@/config/OwnerActionConstants';
import { NEXT_STATUS_ACTIONS_IDS as zelNextIds } from '@/config/VehiclesConstants';
import { analytics } from '@/platform/analytics';
import { RootNavigation } from '@/services/navigation';
import type { AdCardRecord } from '@/services/records/adCards';
import { AuthActions } from '@/store/auth/slice';
import { AdActionProvider } from './AdActionProvider';
import { OwnerActionsMenu } from './OwnerActionsMenu';

/** Selects an action in the menu of an ad. Returns what the app then does. */
function selectAction(card: AdCardRecord, id: number) {
  const askToDelete = jest.fn();
  const logEvent = jest.spyOn(analytics, 'event').mockReset();
  const navigate = jest.spyOn(RootNavigation, 'dispatch').mockReset();
  const { store, dispatched } = renderOnHomeScreen(
    <AdActionProvider>
      <OwnerActionsMenu card={{ ...card, actions: [{ id, name: 'Do it' }] }} askToDelete={askToDelete} />
    </AdActionProvider>,
  );
  act(() => store.dispatch(AuthActions.loginSuccess('token', { uid: 1 }, 0)));
  dispatched.length = 0;
  fireEvent.press(screen.getByRole('button', { name: 'More options' }));
  fireEvent.press(screen.getByRole('menuitem', { name: 'Do it' }));
  const [route] = navigate.mock.lastCall ?? [];
  return {
    action: dispatched[0],
    opened: route?.payload,
    event: logEvent.mock.lastCall,
    deletion: askToDelete.mock.lastCall,
  };
}

const property: AdCardRecord = {
  id: 7,
  zelNextCategory: 'properties',
  categoryId: 100561,
  propertyTypeId: 11,
  user_id: 5013,
  userSubscriptionId: 4,
  subscriptionTypeId: 5,
  publishedDate: '2026-01-02',
  unpublished: true,
};
const job: AdCardRecord = { id: 8, type: 'job', categoryId: 7001, subcategory_id: 12, user_id: 1 };
const draft: AdCardRecord = {
  id: 9,
  type: 'drafts',
  isDraft: true,
  categoryId: 7213,
  subcategory_id: 7217,
  user_id: 1,
};

const target = { nid: '7', zelNextCategory: 'properties', adUserId: 5013, userSubscriptionId: 4, propertyTypeId: 11 };
const customAction = { type: 'AD_ACTION', action: 'Do it', nid: '8', adType: 'job', zelNextCategory: '' };

test.each<[what: string, card: AdCardRecord, id: number, actionType: string, action: object]>([
  [
    'refreshes a property',
    property,
    ids.REFRESH,
    'Refresh',
    { type: 'REFRESH_AD', ...target, user_id: 1, subscriptionTypeId: 5 },
  ],
  [
    'publishes a property',
    property,
    zelNextIds.PUBLISH,
    'Publish',
    { type: 'PUBLISH_SUBSCRIBER_AD', ...target, publish: true },
  ],
  [
    'unpublishes a property',
    property,
    zelNextIds.UNPUBLISH,
    'Unpublish',
    { type: 'PUBLISH_SUBSCRIBER_AD', ...target, publish: false },
  ],
  [
    'promotes a property',
    property,
    zelNextIds.PROMOTE,
    'Promote',
    { type: 'PROMOTE_SUBSCRIBER_AD', ...target, promote: true },
  ],
  [
    'stops promoting a property',
    property,
    zelNextIds.UNPROMOTE,
    'Unpromote',
    { type: 'PROMOTE_SUBSCRIBER_AD', ...target, promote: false },
  ],
  ['closes a job', job, ids.MARK_AS_CLOSE, 'Do it', { ...customAction, actionId: ids.MARK_AS_CLOSE }],
])('the owner %s', (_, card, id, actionType, expectedAction) => {
  const { action, opened, event } = selectAction(card, id);
  expect(action).toEqual(expectedAction);
  expect(opened).toBeUndefined();
  expect(event).toEqual(['ad_actions', expect.objectContaining({ actionType, adId: String(card.id) })]);
});

test.each<[what: string, card: AdCardRecord, action: object, params: object]>([
  [
    'a property of an agent',
    property,
    { type: 'SEND_PROPERTIES_PREVIEW_REQUEST', id: 7, adUserId: 5013 },
    { editId: '7', zelNextCategory: 'properties', isDraft: false, unpublished: true },
  ],
  [
    'a job',
    job,
    { type: 'SEND_JOB_DETAIL_REQUEST', entity_id: '8' },
    { editId: '8', categoryId: 900000001, zelNextCategory: '', isDraft: false },
  ],
  [
    'a draft',
    draft,
    { type: 'SEND_DRAFT_DETAIL_REQUEST', id: '9' },
    { editId: '9', zelNextCategory: '', isDraft: true },
  ],
])('the edit form opens with %s', (_, card, expectedAction, params) => {
  const { action, opened, event } = selectAction(card, ids.EDIT);
  expect(action).toEqual(expectedAction);
  expect(opened).toEqual({ name: 'SellStack', params: { screen: 'CreateAdScreen', params } });
  expect(event).toEqual(['ad_actions', expect.objectContaining({ actionType: 'Edit' })]);
});

test.each<[what: string, card: AdCardRecord, id: number, request: object, adDetail: object, category: object]>([
  [
    'promoting a property',
    property,
    ids.PROMOTE,
    {
      packageName: 'properties',
      transaction_type: 'pin',
      category_id: 100561,
      subcategory_id: 11,
      zelNextCategory: 'properties',
      publishedDate: '2026-01-02',
    },
    { adId: '7', type: 'properties', isPublish: false, zelNextCategory: 'properties', publishedDate: '2026-01-02' },
    { userId: '5013', adId: '7', categoryId: '100561', categoryName: 'Residential Properties', subCategoryId: '-' },
  ],
  [
    'promoting a job',
    job,
    ids.PROMOTE,
    {
      packageName: 'job',
      transaction_type: 'pin',
      category_id: '',
      subcategory_id: '',
      zelNextCategory: '',
      publishedDate: '',
    },
    { adId: '8', type: 'job', isPublish: false, zelNextCategory: '' },
    { userId: '1', adId: '8', categoryId: '900000001', categoryName: 'Job', subCategoryId: '12' },
  ],
  [
    'publishing a draft',
    draft,
    ids.PUBLISH,
    {
      packageName: 'classified',
      transaction_type: 'publish',
      category_id: 7213,
      subcategory_id: 7217,
      zelNextCategory: '',
      publishedDate: '',
    },
    { adId: '9', type: 'classified', isPublish: true, zelNextCategory: '' },
    { userId: '1', adId: '9', categoryId: '7213', categoryName: 'Classifieds', subCategoryId: '7217' },
  ],
])('the packages for %s', (_, card, id, request, adDetail, category) => {
  const { action, opened } = selectAction(card, id);
  expect(action).toEqual({ type: 'PACKAGES_REQUEST', ...request });
  const analyticsData = { actionSource: 'Listing', subCategoryName: '-', ...category };
  expect(opened).toEqual({ name: 'PackageListScreen', params: { adDetail, analyticsData } });
});

test('deleting an ad asks for a confirmation first', () => {
  const ownProperty = { nid: '7', adType: '', zelNextCategory: 'properties', adUserId: 5013 };
  const { action, event, deletion } = selectAction(property, ids.REMOVE);
  expect([action, event]).toEqual([undefined, undefined]);
  expect(deletion).toEqual([ownProperty, expect.objectContaining({ adId: '7' })]);
  expect(selectAction(draft, ids.REMOVE).deletion?.[0]).toMatchObject({ nid: '9', adType: 'drafts' });
});
