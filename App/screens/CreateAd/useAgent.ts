import { useEffect, useSyncExternalStore } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import type { WrittenAd } from '@/forms/ads/writtenAd';
import type { Form } from '@/forms/Form';
import { pick, pickedId } from '@/forms/formSpec';
import { t } from '@/i18n/translate';
import { removeSpaces } from '@/services/sharedHelpers';
import { GetPropertiesAgentDetail } from '@/store/adOptions/selectors';

const { AGENT, SUPER_USER } = PROPERTIES_USER_TYPE;

/**
 * Buyers of a property that an agent offers are given the agent's profile: what it holds is changed there and not in the
 * form, and what it lacks is added to it before an ad is posted.
 */
export function useAgent(form: Form, { permission, editedAd }: WrittenAd) {
  const { userType, agent } = permission ?? {};
  // A colleague's ad stays his until another one is chosen.
  const offeredBy = (editedAd?.zelNextCategory === 'properties' ? editedAd.user?.id : undefined) ?? agent?.userId;
  const chosen = useSyncExternalStore(form.subscribe, () => pickedId(form.state.values.userId));
  const colleague = useAppSelector((state) => GetPropertiesAgentDetail(state, chosen ?? offeredBy));

  const isForOthers = userType === SUPER_USER;
  const profile = isForOthers
    ? colleague && [colleague.name, colleague.email, colleague.contact_mobile, colleague.contact_whatsapp]
    : userType === AGENT && [agent?.agentName, agent?.agentEmail, agent?.contactMobile, agent?.contactWhatsapp];
  const [userName = '', contactEmail = '', mobile = '', whatsapp = ''] = profile || [];
  const contactMobile = removeSpaces(mobile);
  const contactWhatsapp = removeSpaces(whatsapp);
  const hasProfile = Boolean(profile);

  const { user_id: userId, name } = colleague ?? {};
  useEffect(() => {
    if (!isForOthers || chosen !== undefined || userId === undefined) return;
    form.fill({ userId: pick([{ id: userId, value: name, label: t('adForm:userAgent'), field: 'userId' }]) });
  }, [form, isForOthers, chosen, userId, name]);
  useEffect(() => {
    if (hasProfile) form.fill({ userName, contactEmail, contactMobile, contactWhatsapp });
  }, [form, hasProfile, userName, contactEmail, contactMobile, contactWhatsapp]);

  return {
    isIncomplete: hasProfile && !(contactMobile && contactWhatsapp),
    locked: hasProfile
      ? ['contactEmail', contactMobile && 'contactMobile', contactWhatsapp && 'contactWhatsapp'].filter(Boolean)
      : [],
  };
}
