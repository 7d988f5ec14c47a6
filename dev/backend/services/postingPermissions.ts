import { Hono } from 'hono';
import { jobRoles, propertyCategories, subCategories } from '../data/categories';
import { isAgencyMember } from '../data/people';
import { type ApiRequest, type Env, HttpError } from '../request';

const jobRoleIds = jobRoles.map(([[id]]) => id);
const classifiedIds = Object.values(subCategories).flatMap((rows) => rows.map(([id]) => id));
const propertyTypeIds = propertyCategories.flatMap(({ types }) => types.map(([id]) => id));

/** Refuses ids that belong to another kind of ads. */
function requireIdFrom(ids: readonly number[], request: ApiRequest, field: string) {
  if (!ids.includes(request.requireNumber(field))) throw new HttpError(422, 'There is no such category.');
}

function replyWithSitePermission(request: ApiRequest, subcategoryIds: readonly number[]) {
  requireIdFrom(subcategoryIds, request, 'subcategoryId');
  const { verified, hasRecruiterPlan } = request.requireSignedIn();
  if (verified) return request.respond({ status: true, subscription_status: hasRecruiterPlan });
  const message = 'Please verify your account before you post an ad.';
  return request.respond({ status: false, message, verification_status: false }, 403);
}

export const sitePermissionRoutes = new Hono<Env>()
  .post('/access/classified/create', (c) => replyWithSitePermission(c.var.request, classifiedIds))
  .post('/access/job/create', (c) => replyWithSitePermission(c.var.request, jobRoleIds))
  .post('/access/jobseeker/create', (c) => replyWithSitePermission(c.var.request, jobRoleIds));

export const vehiclePermissionRoutes = new Hono<Env>().post('/vehicles/ads/can-create', (c) => {
  c.var.request.requireSignedIn();
  return c.var.request.respond({ status: true });
});

/** The only property company whose agents have accounts. */
const AGENCY = { companyUserId: 9001, subscriptionTypeId: 1, userSubscriptionId: 77 };

export const propertyPermissionRoutes = new Hono<Env>()
  .post('/properties/precreate', (c) => {
    const { request } = c.var;
    const person = request.requireSignedIn();
    if (request.requireNumber('userId') !== person.zelNextId) throw new HttpError(403, 'This is not your account.');
    requireIdFrom(propertyTypeIds, request, 'propType');
    if (!person.verified) return request.respond({ status_code: 1, message: 'Please verify your account first.' });
    const agent = {
      userId: person.zelNextId,
      agentName: person.name,
      agentEmail: person.mail,
      contactMobile: person.phone,
      contactWhatsapp: person.whatsApp ?? '',
    };
    return request.respond({
      status_code: 0,
      message: '',
      userType: person.propertyRole,
      ...(isAgencyMember(person) ? { subscription: AGENCY, agent } : {}),
    });
  })
  .get('/agents/active-list', (c) => {
    const { request } = c.var;
    if (request.requireNumber('companyUserId') !== AGENCY.companyUserId)
      throw new HttpError(404, 'This company is not known.');
    return request.respond(
      request.market.people.filter(isAgencyMember).map(({ zelNextId, name, mail, phone, whatsApp = '' }) => ({
        user_id: zelNextId,
        name,
        email: mail,
        contact_mobile: phone,
        contact_whatsapp: whatsApp,
      })),
    );
  })
  .patch('/agents/update-profile', (c) => {
    const { request } = c.var;
    const userId = request.requireNumber('userId');
    const person = request.market.people.find(({ zelNextId }) => zelNextId === userId);
    if (!person) throw new HttpError(404, 'This agent is not known.');
    request.requireSignedIn();
    person.phone = request.requireText('contactMobile_1');
    person.whatsApp = request.requireText('contactWhatsapp_1');
    return request.respond({ contactMobile_1: person.phone, contactWhatsapp_1: person.whatsApp });
  });
