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
  selectedAgent: ReturnType<typeof GetPropertiesAgentDetail>,
) {
  if (userType === AGENT)
    return {
      name: agent?.agentName,
      email: agent?.agentEmail,
      mobile: agent?.contactMobile,
      whatsapp: agent?.contactWhatsapp,
    };
  if (userType !== SUPER_USER || !selectedAgent) return undefined;
  const { name, email, contact_mobile: mobile, contact_whatsapp: whatsapp } = selectedAgent;
  return { name, email, mobile, whatsapp };
}

/**
 * Returns the agent who is selected in the form of a super user. If none is selected yet, selects the agent of the
 * edited ad or, for a new ad, the one in whose name the user posts.
 */
function useSelectedAgent(form: FormModel, { permission, editedAd }: AdBeingWritten) {
  const editedAdAgentId = editedAd?.zelNextCategory === 'properties' ? editedAd.user?.id : undefined;
  const initialAgentId = editedAdAgentId ?? permission?.agent?.userId;
  const selectedId = useSyncExternalStore(form.subscribe, () => getSelectedId(form.state.values.userId));
  const agent = useAppSelector((state) => GetPropertiesAgentDetail(state, selectedId ?? initialAgentId));

  const isSuperUser = permission?.userType === SUPER_USER;
  const { user_id: id, name } = agent ?? {};
  useEffect(() => {
    if (!isSuperUser || selectedId !== undefined || id === undefined) return;
    form.fill({
      userId: toSelectedOptionsValue([{ id, value: name, label: t('adForm:userAgent'), field: 'userId' }]),
    });
  }, [form, isSuperUser, selectedId, id, name]);
  return agent;
}

/**
 * Fills in the contact details from a property agent's profile, and returns which fields to lock. If the profile lacks
 * a phone number, the agent has to enter one before the ad can be posted.
 */
export function useAgentContactAutofill(form: FormModel, ad: AdBeingWritten) {
  const selectedAgent = useSelectedAgent(form, ad);
  const profile = getContactProfile(ad.permission ?? {}, selectedAgent);
  const { name: userName = '', email: contactEmail = '', mobile = '', whatsapp = '' } = profile ?? {};
  const contactMobile = removeSpaces(mobile);
  const contactWhatsapp = removeSpaces(whatsapp);
  const hasProfile = profile !== undefined;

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
