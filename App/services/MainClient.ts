import { ANALYTICS_URL, BASEURL } from '@/config/BaseUrls';
import { type ApiOperation, createEndpointBuilders } from './endpoints';
import { createHttpClient, getClientHeaders } from './http';
import { showroomsSchema } from './records/categories';
import { optionTreeSchema, siteFiltersSchema, siteOptionsSchema } from './records/options';
import { packagesSchema, paymentSchema } from './records/packages';
import { postedAdSchema, postingPermissionSchema, uploadedFileSchema } from './records/posting';
import { countSchema, statusResponseSchema } from './records/responses';
import { type Infer, object, stringOrNumber, successFlag, unknown } from './records/schema';
import { siteAdListSchema, siteAdResponseSchema, siteSearchResultsSchema } from './records/siteAds';
import { notificationSettingSchema, profileSchema, renewedTokenSchema, sessionSchema } from './records/users';

/** Replaces the analytics request if the build has no analytics URL: reports success without sending anything. */
const skipRequest: ApiOperation = async () => ({ ok: true, status: 204, data: undefined });

export type MainClient = ReturnType<typeof createAPI>;

/**
 * REST client of the main site, which has the user accounts, and the ads of all categories without a back end of their
 * own.
 */
export function createAPI(baseURL = BASEURL) {
  const http = createHttpClient({ baseURL, lists: 'indexed', headers: getClientHeaders() });
  const { get, post } = createEndpointBuilders(http);

  /**
   * Renews an expired token. It is passed as an argument, because all other requests leave it out (see
   * `setExpiredToken`).
   */
  const refreshToken: ApiOperation<Infer<typeof renewedTokenSchema>> = (_, token) => {
    const headers: Record<string, string> = token ? { Authorization: `Bearer ${token}` } : {};
    return http.request({ method: 'POST', path: 'refresh-token', headers }, renewedTokenSchema);
  };

  return {
    setHeader: http.setHeader,
    setHeaders: http.setHeaders,

    login: post('login', sessionSchema),
    registrationApi: post('register', sessionSchema),
    smsVerificationApi: post('sms-verification', statusResponseSchema),
    resendSmsVerificationApi: post('resend-sms-verification', statusResponseSchema),
    passwordReq: post('password', statusResponseSchema),
    refreshToken,
    updateProfile: post('update-profile', profileSchema),
    uploadingProfileImage: post('upload-profile-picture', uploadedFileSchema, 'multipart'),
    closeAccount: post('close-account', statusResponseSchema, 'none'),
    setPushTokensApi: post('set-push-tokens', statusResponseSchema),
    getNotificationSetting: post('get-notification-setting', notificationSettingSchema, 'none'),
    updateNotificationSetting: post('update-notification-setting', statusResponseSchema),

    getCategoriesV2: get('categories-v2', siteOptionsSchema, 'none'),
    getFilters: get('filters', siteFiltersSchema, 'none'),
    getSearchAdItems: get('search', siteSearchResultsSchema),
    getJobSearch: get('search-jobs', siteSearchResultsSchema),
    getJobSeekerSearch: get('search-jobseekers', siteSearchResultsSchema),
    geGoogleCoordinates: get(
      'address-find',
      object({ status: successFlag, lat: stringOrNumber, long: stringOrNumber }),
    ),
    getShowrooms: post('showrooms', showroomsSchema),
    getShowroomsFilterValues: post('get-models-trims', object({ values: optionTreeSchema })),
    getSubCategoriesFeatured: post('featured-ads', siteAdListSchema),
    getJobSubCategoriesFeatured: post('featured-jobs', siteAdListSchema),
    getJobseekerSubCategoriesFeatured: post('featured-jobseekers', siteAdListSchema),

    getItemsDetail: post('detail-ads', siteAdResponseSchema),
    getJobItemsDetail: post('detail-job', siteAdResponseSchema),
    getJobSeekerDetail: post('detail-jobseeker', siteAdResponseSchema),
    getDraftDetail: post('detail-drafts', siteAdResponseSchema),
    getFavoriteListing: post('favourites', siteAdListSchema),
    getFavoritesCount: post('get-favourites-count', countSchema, 'none'),
    updateFavoriteItem: post('update-favourite', statusResponseSchema),
    onReportAdPost: post('report', statusResponseSchema),
    reportUser: post('report-user', statusResponseSchema),
    blockUser: post('block-user', statusResponseSchema),

    checkAdCreationPermission: post('access/classified/create', postingPermissionSchema),
    checkJobCreationPermission: post('access/job/create', postingPermissionSchema),
    checkJobseekerCreationPermission: post('access/jobseeker/create', postingPermissionSchema),
    createAd: post('create-ad', postedAdSchema),
    updateAd: post('update-ad', postedAdSchema),
    createJob: post('create-job', postedAdSchema),
    updateJob: post('update-job', postedAdSchema),
    createJobSeeker: post('create-jobseeker', postedAdSchema),
    updateJobSeeker: post('update-jobseeker', postedAdSchema),
    uploadingAdImage: post('upload-ad-image', uploadedFileSchema, 'multipart'),
    uploadingCompanyLogo: post('upload-company-logo', uploadedFileSchema, 'multipart'),
    uploadingJobSeekerPic: post('upload-jobseeker-photo', uploadedFileSchema, 'multipart'),
    uploadingCV: post('upload-jobseeker-cv', uploadedFileSchema, 'multipart'),
    deleteAd: post('delete-ad', statusResponseSchema),
    refreshAd: post('refresh-ad', statusResponseSchema),
    adAction: post('ad-actions', statusResponseSchema),

    getProfileCurrentAdListing: post('profile-current-ads', siteAdListSchema),
    getProfileUnpublishedAdsListing: post('profile-unpublished-ads', siteAdListSchema),
    getProfileHistoryListing: post('profile-history-ads', siteAdListSchema),
    getPackagesList: post('packages-list', packagesSchema),
    buyPackage: post('packages-buy', paymentSchema),
    elasticSearch: ANALYTICS_URL ? post(`${ANALYTICS_URL}index.php`, unknown) : skipRequest,
  };
}
