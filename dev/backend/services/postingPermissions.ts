import { Hono } from 'hono';
import { isAgencyMember } from '../data/people';
import { type ApiRequest, type Env, HttpError } from '../request';

function replyWithSitePermission(request: ApiRequest) {
  request.id('subcategoryId');
  if (request.signedIn.verified) return request.reply({ status: true, subscription_status: request.signedIn.hires });
  const message = 'Please verify your account before you post an ad.';
  return request.reply({ status: false, message, verification_status: false }, 403);
}

export const sitePermissionRoutes = new Hono<Env>()
  .post('/access/classified/create', (c) => replyWithSitePermission(c.var.asked))
  .post('/access/job/create', (c) => replyWithSitePermission(c.var.asked))
  .post('/access/jobseeker/create', (c) => replyWithSitePermission(c.var.asked));

export const vehiclePermissionRoutes = new Hono<Env>().post('/vehicles/ads/can-create', (c) => {
  c.var.asked.signedIn;
  return c.var.asked.reply({ status: true });
});

/** The only property company whose agents have accounts. */
const AGENCY = { companyUserId: 9001, subscriptionTypeId: 1, userSubscriptionId: 77 };

export const propertyPermissionRoutes = new Hono<Env>()
  .post('/properties/precreate', (c) => {
    const { asked: request } = c.var;
    const person = request.signedIn;
    if (request.id('userId') !== person.nextId) throw new HttpError(403, 'This is not your account.');
    request.id('propType');
    if (!person.verified) return request.reply({ status_code: 1, message: 'Please verify your account first.' });
    const agent = {
      userId: person.nextId,
      agentName: person.name,
      agentEmail: person.mail,
      contactMobile: person.phone,
      contactWhatsapp: person.whatsApp ?? '',
    };
    return request.reply({
      status_code: 0,
      message: '',
      userType: person.propertyUser,
      ...(isAgencyMember(person) ? { subscription: AGENCY, agent } : {}),
    });
  })
  .get('/agents/active-list', (c) => {
    const { asked: request } = c.var;
    if (request.id('companyUserId') !== AGENCY.companyUserId) throw new HttpError(404, 'This company is not known.');
    return request.reply(
      request.market.people.filter(isAgencyMember).map(({ nextId, name, mail, phone, whatsApp = '' }) => ({
        user_id: nextId,
        name,
        email: mail,
        contact_mobile: phone,
        contact_whatsapp: whatsApp,
      })),
    );
  })
  .patch('/agents/update-profile', (c) => {
    const { asked: request } = c.var;
    const userId = request.id('userId');
    const person = request.market.people.find(({ nextId }) => nextId === userId);
    if (!person) throw new HttpError(404, 'This agent is not known.');
    request.signedIn;
    person.phone = request.needed('contactMobile_1');
    person.whatsApp = request.needed('contactWhatsapp_1');
    return request.reply({ contactMobile_1: person.phone, contactWhatsapp_1: person.whatsApp });
  });
