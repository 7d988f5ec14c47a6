import { useEffect, useSyncExternalStore } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import type { AdBeingWritten } from '@/forms/ads/createAdState';
import type { FormModel } from '@/forms/FormModel';
import { getSelectedId, toSelectedOptionsValue } from '@/forms/formSpec';
import { t } from '@/i18n/translate';
import { removeSpaces } from '@/services/sharedHelpers';
import { GetPropertiesAgentDetail } from '@/store/adOptions/selectors';

const { AGENT, SUPER_USER } = PROPERTIES_USER_TYPE;

/**
 * Fills in the contact details from a property agent's profile, and returns which fields to lock. If the profile lacks
 * a phone number, the agent has to enter one before the ad can be posted.
 */
export function useAgentContactAutofill(form: FormModel, { permission, editedAd }: AdBeingWritten) {
  const { userType, agent } = permission ?? {};
  // The agent of an edited ad stays selected until the user selects another one.
  const currentAgentId = (editedAd?.zelNextCategory === 'properties' ? editedAd.user?.id : undefined) ?? agent?.userId;
  const selectedAgentId = useSyncExternalStore(form.subscribe, () => getSelectedId(form.state.values.userId));
  const companyAgent = useAppSelector((state) => GetPropertiesAgentDetail(state, selectedAgentId ?? currentAgentId));

  const isSuperUser = userType === SUPER_USER;
  const profile = isSuperUser
    ? companyAgent && [
        companyAgent.name,
        companyAgent.email,
        companyAgent.contact_mobile,
        companyAgent.contact_whatsapp,
      ]
    : userType === AGENT && [agent?.agentName, agent?.agentEmail, agent?.contactMobile, agent?.contactWhatsapp];
  const [userName = '', contactEmail = '', mobile = '', whatsapp = ''] = profile || [];
  const contactMobile = removeSpaces(mobile);
  const contactWhatsapp = removeSpaces(whatsapp);
  const hasProfile = Boolean(profile);

  const { user_id: userId, name } = companyAgent ?? {};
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
