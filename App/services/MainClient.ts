import { ANALYTICS_URL, BASEURL } from '@/config/BaseUrls';
import { endpoints, type Operation } from './endpoints';
import { clientHeaders, createHttp } from './http';
import type { AuthSessionResponse, FilterOption } from './records';
import type {
  CategoriesReply,
  DetailReply,
  FiltersReply,
  ItemsReply,
  JobDetailReply,
  PackagesReply,
  PayReply,
  PermissionReply,
  PostReply,
  ProfileReply,
  Sent,
  ShowroomsReply,
  StatusReply,
  TokenReply,
  UploadReply,
} from './replies';

/** A build without an analytics host reports nothing. */
const dropped: Operation = async () => ({ ok: true, status: 204 });

export type MainClient = ReturnType<typeof createAPI>;

/** The main site: accounts, and the ads of every category that no newer back end serves. */
export function createAPI(baseURL = BASEURL) {
  const http = createHttp({ baseURL, lists: 'indexed', headers: clientHeaders() });
  const { get, post } = endpoints(http);

  /** Its second argument is the token to renew, when that is one which no other request uses any more. */
  const refreshToken: Operation<TokenReply> = (_, token) => {
    const headers: Record<string, string> = token ? { Authorization: `Bearer ${token}` } : {};
    return http.request({ method: 'POST', path: 'refresh-token', headers });
  };

  return {
    setHeader: http.setHeader,
    setHeaders: http.setHeaders,

    // Accounts and settings
    login: post<AuthSessionResponse>('login'),
    registrationApi: post<AuthSessionResponse>('register'),
    smsVerificationApi: post<StatusReply>('sms-verification'),
    resendSmsVerificationApi: post<StatusReply>('resend-sms-verification'),
    passwordReq: post<StatusReply>('password'),
    refreshToken,
    updateProfile: post<ProfileReply>('update-profile'),
    uploadingProfileImage: post<UploadReply>('upload-profile-picture', 'multipart'),
    closeAccount: post<StatusReply>('close-account', 'none'),
    setPushTokensApi: post<StatusReply>('set-push-tokens'),
    getNotificationSetting: post<Sent<{ send_notification: number | string }>>('get-notification-setting', 'none'),
    updateNotificationSetting: post<StatusReply>('update-notification-setting'),

    // Categories, search, showrooms and featured lists
    getCategoriesV2: get<CategoriesReply>('categories-v2', 'none'),
    getFilters: get<FiltersReply>('filters', 'none'),
    getSearchAdItems: get<ItemsReply>('search'),
    getJobSearch: get<ItemsReply>('search-jobs'),
    getJobSeekerSearch: get<ItemsReply>('search-jobseekers'),
    geGoogleCoordinates: get<Sent<{ status: boolean; lat: number; long: number }>>('address-find'),
    getShowrooms: post<ShowroomsReply>('showrooms'),
    getShowroomsFilterValues: post<Sent<{ values: readonly FilterOption[] }>>('get-models-trims'),
    getSubCategoriesFeatured: post<ItemsReply>('featured-ads'),
    getJobSubCategoriesFeatured: post<ItemsReply>('featured-jobs'),
    getJobseekerSubCategoriesFeatured: post<ItemsReply>('featured-jobseekers'),

    // One ad, favourites, reports
    getItemsDetail: post<DetailReply>('detail-ads'),
    getJobItemsDetail: post<JobDetailReply>('detail-job'),
    getJobSeekerDetail: post<JobDetailReply>('detail-jobseeker'),
    getDraftDetail: post<DetailReply>('detail-drafts'),
    getFavoriteListing: post<ItemsReply>('favourites'),
    getFavoritesCount: post<Sent<{ count: number }>>('get-favourites-count', 'none'),
    updateFavoriteItem: post<StatusReply>('update-favourite'),
    onReportAdPost: post<StatusReply>('report'),
    reportUser: post<StatusReply>('report-user'),
    blockUser: post<StatusReply>('block-user'),

    // Posting, and what an owner does with an ad
    checkAdCreationPermission: post<PermissionReply>('access/classified/create'),
    checkJobCreationPermission: post<PermissionReply>('access/job/create'),
    checkJobseekerCreationPermission: post<PermissionReply>('access/jobseeker/create'),
    createAd: post<PostReply>('create-ad'),
    updateAd: post<PostReply>('update-ad'),
    createJob: post<PostReply>('create-job'),
    updateJob: post<PostReply>('update-job'),
    createJobSeeker: post<PostReply>('create-jobseeker'),
    updateJobSeeker: post<PostReply>('update-jobseeker'),
    uploadingAdImage: post<UploadReply>('upload-ad-image', 'multipart'),
    uploadingCompanyLogo: post<UploadReply>('upload-company-logo', 'multipart'),
    uploadingJobSeekerPic: post<UploadReply>('upload-jobseeker-photo', 'multipart'),
    uploadingCV: post<UploadReply>('upload-jobseeker-cv', 'multipart'),
    deleteAd: post<StatusReply>('delete-ad'),
    refreshAd: post<StatusReply>('refresh-ad'),
    adAction: post<StatusReply>('ad-actions'),

    // The user's own ads, packages, in-house analytics
    getProfileCurrentAdListing: post<ItemsReply>('profile-current-ads'),
    getProfileUnpublishedAdsListing: post<ItemsReply>('profile-unpublished-ads'),
    getProfileHistoryListing: post<ItemsReply>('profile-history-ads'),
    getPackagesList: post<PackagesReply>('packages-list'),
    buyPackage: post<PayReply>('packages-buy'),
    elasticSearch: ANALYTICS_URL ? post(`${ANALYTICS_URL}index.php`) : dropped,
  };
}
