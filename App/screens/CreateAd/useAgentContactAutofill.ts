import { useEffect, useSyncExternalStore } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import type { AdBeingWritten } from '@/forms/ads/createAdState';
import type { FormModel } from '@/forms/FormModel';
import { getSelectedId, toSelectedOptionsValue } from '@/forms/formSpec';
import { t } from '@/i18n/translate';
import type { PropertyPostingPermission } from '@/services/records/properties';
import { removeSpaces } from '@/services/sharedHelpers';
import { GetPropertiesAgentDetail } from '@/store/adOptions/selectors';

const { AGENT, SUPER_USER } = PROPERTIES_USER_TYPE;

/**
 * Returns the profile with the ad's contact details: an agent's own profile or, for a super user, that of the selected
 * agent of their company. Other users have no profile, because they enter their contact details themselves.
 */
function getContactProfile(
  { userType, agent }: Partial<PropertyPostingPermission>,
  companyAgent: ReturnType<typeof GetPropertiesAgentDetail>,
) {
  if (userType === AGENT)
    return {
      name: agent?.agentName,
      email: agent?.agentEmail,
      mobile: agent?.contactMobile,
      whatsapp: agent?.contactWhatsapp,
    };
  if (userType !== SUPER_USER || !companyAgent) return undefined;
  const { name, email, contact_mobile: mobile, contact_whatsapp: whatsapp } = companyAgent;
  return { name, email, mobile, whatsapp };
}

/**
 * Fills in the contact details from a property agent's profile, and returns which fields to lock. If the profile lacks
 * a phone number, the agent has to enter one before the ad can be posted.
 */
export function useAgentContactAutofill(form: FormModel, { permission, editedAd }: AdBeingWritten) {
  // The agent of an edited ad stays selected until the user selects another one.
  const editedAdAgentId = editedAd?.zelNextCategory === 'properties' ? editedAd.user?.id : undefined;
  const currentAgentId = editedAdAgentId ?? permission?.agent?.userId;
  const selectedAgentId = useSyncExternalStore(form.subscribe, () => getSelectedId(form.state.values.userId));
  const companyAgent = useAppSelector((state) => GetPropertiesAgentDetail(state, selectedAgentId ?? currentAgentId));

  const profile = getContactProfile(permission ?? {}, companyAgent);
  const { name: userName = '', email: contactEmail = '', mobile = '', whatsapp = '' } = profile ?? {};
  const contactMobile = removeSpaces(mobile);
  const contactWhatsapp = removeSpaces(whatsapp);
  const hasProfile = profile !== undefined;

  const isSuperUser = permission?.userType === SUPER_USER;
  const { user_id: userId, name } = companyAgent ?? {};
  // Selects the current agent in the form of a super user, who can then select another one.
  useEffect(() => {
    if (!isSuperUser || selectedAgentId !== undefined || userId === undefined) return;
    form.fill({
      userId: toSelectedOptionsValue([{ id: userId, value: name, label: t('adForm:userAgent'), field: 'userId' }]),
    });
  }, [form, isSuperUser, selectedAgentId, userId, name]);
  useEffect(() => {
    if (hasProfile) form.fill({ userName, contactEmail, contactMobile, contactWhatsapp });
  }, [form, hasProfile, userName, contactEmail, contactMobile, contactWhatsapp]);

  return {
    isIncomplete: hasProfile && !(contactMobile && contactWhatsapp),
    lockedFields: hasProfile
      ? ['contactEmail', contactMobile && 'contactMobile', contactWhatsapp && 'contactWhatsapp'].filter(Boolean)
      : [],
  };
}
