import { Hono } from 'hono';
import { worksForAgency } from '../data/people';
import { type Asked, type Env, Refusal } from '../request';

/** Who may post where. The rules for three back ends, so they have a file of their own. */

/** The main site takes ads from those alone who have proven their phone number. */
function mayPostOnSite(asked: Asked) {
  asked.id('subcategoryId');
  if (asked.signedIn.verified) return asked.reply({ status: true, subscription_status: asked.signedIn.hires });
  const message = 'Please verify your account before you post an ad.';
  return asked.reply({ status: false, message, verification_status: false }, 403);
}

export const siteRights = new Hono<Env>()
  .post('/access/classified/create', (c) => mayPostOnSite(c.var.asked))
  .post('/access/job/create', (c) => mayPostOnSite(c.var.asked))
  .post('/access/jobseeker/create', (c) => mayPostOnSite(c.var.asked));

export const vehicleRights = new Hono<Env>().post('/vehicles/ads/can-create', (c) => {
  c.var.asked.signedIn;
  return c.var.asked.reply({ status: true });
});

/** The one agency that has agents with accounts. */
const agency = { companyUserId: 9001, subscriptionTypeId: 1, userSubscriptionId: 77 };

export const propertyRights = new Hono<Env>()
  .post('/properties/precreate', (c) => {
    const { asked } = c.var;
    const person = asked.signedIn;
    if (asked.id('userId') !== person.nextId) throw new Refusal(403, 'This is not your account.');
    asked.id('propType');
    if (!person.verified) return asked.reply({ status_code: 1, message: 'Please verify your account first.' });
    const agent = {
      userId: person.nextId,
      agentName: person.name,
      agentEmail: person.mail,
      contactMobile: person.phone,
      contactWhatsapp: person.whatsApp ?? '',
    };
    return asked.reply({
      status_code: 0,
      message: '',
      userType: person.propertyUser,
      ...(worksForAgency(person) ? { subscription: agency, agent } : {}),
    });
  })
  .get('/agents/active-list', (c) => {
    const { asked } = c.var;
    if (asked.id('companyUserId') !== agency.companyUserId) throw new Refusal(404, 'This company is not known.');
    return asked.reply(
      asked.market.people.filter(worksForAgency).map(({ nextId, name, mail, phone, whatsApp = '' }) => ({
        user_id: nextId,
        name,
        email: mail,
        contact_mobile: phone,
        contact_whatsapp: whatsApp,
      })),
    );
  })
  .patch('/agents/update-profile', (c) => {
    const { asked } = c.var;
    const userId = asked.id('userId');
    const person = asked.market.people.find(({ nextId }) => nextId === userId);
    if (!person) throw new Refusal(404, 'This agent is not known.');
    asked.signedIn;
    person.phone = asked.needed('contactMobile_1');
    person.whatsApp = asked.needed('contactWhatsapp_1');
    return asked.reply({ contactMobile_1: person.phone, contactWhatsapp_1: person.whatsApp });
  });
