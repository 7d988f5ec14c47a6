import { ANALYTICS_URL, BASEURL } from '@/config/BaseUrls';
import { type ApiOperation, createEndpointBuilders } from './endpoints';
import { createHttpClient, getDefaultHeaders } from './http';
import { showroomsSchema } from './records/categories';
import { mainSiteAdListSchema, mainSiteAdResponseSchema, mainSiteSearchResultsSchema } from './records/mainSiteAds';
import { mainSiteFiltersSchema, mainSiteFormOptionsSchema, optionTreeSchema } from './records/options';
import { packagesSchema, purchaseResponseSchema } from './records/packages';
import { mainSitePostingResponseSchema, postingPermissionSchema, uploadedFileSchema } from './records/posting';
import { countSchema, statusResponseSchema } from './records/responses';
import { type Infer, object, stringOrNumber, successFlagSchema, unknown } from './records/schema';
import { notificationSettingSchema, profileSchema, renewedTokenSchema, sessionSchema } from './records/users';

/** Replaces the analytics request if the build has no analytics URL: reports success without sending anything. */
const skipRequest: ApiOperation = async () => ({ ok: true, status: 204, data: undefined });

export type MainClient = ReturnType<typeof createAPI>;

/** REST client of the main site, which has the user accounts and all ads except for cars, properties and offers. */
export function createAPI(baseURL = BASEURL) {
  const http = createHttpClient({ baseURL, arrayEncoding: 'indexed', headers: getDefaultHeaders() });
  const { get, post } = createEndpointBuilders(http);

  /** Sends the expired token explicitly, because the client itself has stopped sending it (see `stopSendingToken`). */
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

    getCategoriesV2: get('categories-v2', mainSiteFormOptionsSchema, 'none'),
    getFilters: get('filters', mainSiteFiltersSchema, 'none'),
    getSearchAdItems: get('search', mainSiteSearchResultsSchema),
    getJobSearch: get('search-jobs', mainSiteSearchResultsSchema),
    getJobSeekerSearch: get('search-jobseekers', mainSiteSearchResultsSchema),
    geGoogleCoordinates: get(
      'address-find',
      object({ status: successFlagSchema, lat: stringOrNumber, long: stringOrNumber }),
    ),
    getShowrooms: post('showrooms', showroomsSchema),
    getShowroomsFilterValues: post('get-models-trims', object({ values: optionTreeSchema })),
    getSubCategoriesFeatured: post('featured-ads', mainSiteAdListSchema),
    getJobSubCategoriesFeatured: post('featured-jobs', mainSiteAdListSchema),
    getJobseekerSubCategoriesFeatured: post('featured-jobseekers', mainSiteAdListSchema),

    getItemsDetail: post('detail-ads', mainSiteAdResponseSchema),
    getJobItemsDetail: post('detail-job', mainSiteAdResponseSchema),
    getJobSeekerDetail: post('detail-jobseeker', mainSiteAdResponseSchema),
    getDraftDetail: post('detail-drafts', mainSiteAdResponseSchema),
    getFavoriteListing: post('favourites', mainSiteAdListSchema),
    getFavoritesCount: post('get-favourites-count', countSchema, 'none'),
    updateFavoriteItem: post('update-favourite', statusResponseSchema),
    onReportAdPost: post('report', statusResponseSchema),
    reportUser: post('report-user', statusResponseSchema),
    blockUser: post('block-user', statusResponseSchema),

    checkAdCreationPermission: post('access/classified/create', postingPermissionSchema),
    checkJobCreationPermission: post('access/job/create', postingPermissionSchema),
    checkJobseekerCreationPermission: post('access/jobseeker/create', postingPermissionSchema),
    createAd: post('create-ad', mainSitePostingResponseSchema),
    updateAd: post('update-ad', mainSitePostingResponseSchema),
    createJob: post('create-job', mainSitePostingResponseSchema),
    updateJob: post('update-job', mainSitePostingResponseSchema),
    createJobSeeker: post('create-jobseeker', mainSitePostingResponseSchema),
    updateJobSeeker: post('update-jobseeker', mainSitePostingResponseSchema),
    uploadingAdImage: post('upload-ad-image', uploadedFileSchema, 'multipart'),
    uploadingCompanyLogo: post('upload-company-logo', uploadedFileSchema, 'multipart'),
    uploadingJobSeekerPic: post('upload-jobseeker-photo', uploadedFileSchema, 'multipart'),
    uploadingCV: post('upload-jobseeker-cv', uploadedFileSchema, 'multipart'),
    deleteAd: post('delete-ad', statusResponseSchema),
    refreshAd: post('refresh-ad', statusResponseSchema),
    adAction: post('ad-actions', statusResponseSchema),

    getProfileCurrentAdListing: post('profile-current-ads', mainSiteAdListSchema),
    getProfileUnpublishedAdsListing: post('profile-unpublished-ads', mainSiteAdListSchema),
    getProfileHistoryListing: post('profile-history-ads', mainSiteAdListSchema),
    getPackagesList: post('packages-list', packagesSchema),
    buyPackage: post('packages-buy', purchaseResponseSchema),
    elasticSearch: ANALYTICS_URL ? post(`${ANALYTICS_URL}index.php`, unknown) : skipRequest,
  };
}
