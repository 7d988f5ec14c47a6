import { ANALYTICS_URL, BASEURL } from '@/config/BaseUrls';
import { endpoints, type Operation } from './endpoints';
import { clientHeaders, createHttp } from './http';
import { showrooms } from './records/categories';
import { optionTree, siteFilters, siteOptions } from './records/options';
import { count, outcome } from './records/outcomes';
import { packages, payment } from './records/packages';
import { permission, postedAd, uploadedFile } from './records/posting';
import { anything, type Read, record, said, value } from './records/readers';
import { siteAdPage, siteItems, siteResults } from './records/siteAds';
import { notificationSetting, profile, renewedToken, session } from './records/users';

/** Used if the build has no analytics URL: reports success without sending anything. */
const skipRequest: Operation = async () => ({ ok: true, status: 204, data: undefined });

export type MainClient = ReturnType<typeof createAPI>;

/** Client of the main site: accounts, and the ads of all categories that no newer back end serves. */
export function createAPI(baseURL = BASEURL) {
  const http = createHttp({ baseURL, lists: 'indexed', headers: clientHeaders() });
  const { get, post } = endpoints(http);

  /** `token` is the expired token to renew: `setExpiredToken` removes it from the default headers. */
  const refreshToken: Operation<Read<typeof renewedToken>> = (_, token) => {
    const headers: Record<string, string> = token ? { Authorization: `Bearer ${token}` } : {};
    return http.request({ method: 'POST', path: 'refresh-token', headers }, renewedToken);
  };

  return {
    setHeader: http.setHeader,
    setHeaders: http.setHeaders,

    // Accounts and settings
    login: post('login', session),
    registrationApi: post('register', session),
    smsVerificationApi: post('sms-verification', outcome),
    resendSmsVerificationApi: post('resend-sms-verification', outcome),
    passwordReq: post('password', outcome),
    refreshToken,
    updateProfile: post('update-profile', profile),
    uploadingProfileImage: post('upload-profile-picture', uploadedFile, 'multipart'),
    closeAccount: post('close-account', outcome, 'none'),
    setPushTokensApi: post('set-push-tokens', outcome),
    getNotificationSetting: post('get-notification-setting', notificationSetting, 'none'),
    updateNotificationSetting: post('update-notification-setting', outcome),

    // Categories, search, showrooms and featured lists
    getCategoriesV2: get('categories-v2', siteOptions, 'none'),
    getFilters: get('filters', siteFilters, 'none'),
    getSearchAdItems: get('search', siteResults),
    getJobSearch: get('search-jobs', siteResults),
    getJobSeekerSearch: get('search-jobseekers', siteResults),
    geGoogleCoordinates: get('address-find', record({ status: said, lat: value, long: value })),
    getShowrooms: post('showrooms', showrooms),
    getShowroomsFilterValues: post('get-models-trims', record({ values: optionTree })),
    getSubCategoriesFeatured: post('featured-ads', siteItems),
    getJobSubCategoriesFeatured: post('featured-jobs', siteItems),
    getJobseekerSubCategoriesFeatured: post('featured-jobseekers', siteItems),

    // Ad details, favourites, reports
    getItemsDetail: post('detail-ads', siteAdPage),
    getJobItemsDetail: post('detail-job', siteAdPage),
    getJobSeekerDetail: post('detail-jobseeker', siteAdPage),
    getDraftDetail: post('detail-drafts', siteAdPage),
    getFavoriteListing: post('favourites', siteItems),
    getFavoritesCount: post('get-favourites-count', count, 'none'),
    updateFavoriteItem: post('update-favourite', outcome),
    onReportAdPost: post('report', outcome),
    reportUser: post('report-user', outcome),
    blockUser: post('block-user', outcome),

    // Posting and owner actions
    checkAdCreationPermission: post('access/classified/create', permission),
    checkJobCreationPermission: post('access/job/create', permission),
    checkJobseekerCreationPermission: post('access/jobseeker/create', permission),
    createAd: post('create-ad', postedAd),
    updateAd: post('update-ad', postedAd),
    createJob: post('create-job', postedAd),
    updateJob: post('update-job', postedAd),
    createJobSeeker: post('create-jobseeker', postedAd),
    updateJobSeeker: post('update-jobseeker', postedAd),
    uploadingAdImage: post('upload-ad-image', uploadedFile, 'multipart'),
    uploadingCompanyLogo: post('upload-company-logo', uploadedFile, 'multipart'),
    uploadingJobSeekerPic: post('upload-jobseeker-photo', uploadedFile, 'multipart'),
    uploadingCV: post('upload-jobseeker-cv', uploadedFile, 'multipart'),
    deleteAd: post('delete-ad', outcome),
    refreshAd: post('refresh-ad', outcome),
    adAction: post('ad-actions', outcome),

    // My ads, packages, in-house analytics
    getProfileCurrentAdListing: post('profile-current-ads', siteItems),
    getProfileUnpublishedAdsListing: post('profile-unpublished-ads', siteItems),
    getProfileHistoryListing: post('profile-history-ads', siteItems),
    getPackagesList: post('packages-list', packages),
    buyPackage: post('packages-buy', payment),
    elasticSearch: ANALYTICS_URL ? post(`${ANALYTICS_URL}index.php`, anything) : skipRequest,
  };
}
