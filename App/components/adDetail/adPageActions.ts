import { useContext } from 'react';
import { AdType } from '@/config/AdFormConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { AdActionContext } from '@/ownerActions/AdActionContext';
import { type AdToDelete, getOwnerMenuOptions, logAdAction } from '@/ownerActions/ownerMenuOptions';
import type { AdPageModel } from './AdPageModel';

export const logAdPageAction = ({ analytics }: AdPageModel, actionType: string) => logAdAction(actionType, analytics);

const JOB_AD_TYPES: Partial<Record<number, string>> = {
  [CATEGORIES_IDS.Jobs]: AdType.JOB,
  [CATEGORIES_IDS.JobSeeker]: AdType.JOBSEEKER,
};

const noop = () => undefined;

/**
 * The actions that an ad's owner can use. `menuOptions` are the options of a menu. `getAction(id)` returns the
 * callback of the action with this ID. `askToDelete` is called when the owner chooses "Delete" in the menu.
 */
export function useOwnerActions(ad: AdPageModel, isDraft: boolean, askToDelete: (ad: AdToDelete) => void = noop) {
  const actionHandlers = useContext(AdActionContext);
  // Only ads of the main site have a type, and not all of them.
  const defaultType = JOB_AD_TYPES[ad.categoryId ?? 0] ?? AdType.CLASSIFIED;
  const adDetails = { ...ad, ...ad.ownership, type: ad.type || defaultType, isDraft };
  const options = getOwnerMenuOptions(adDetails, actionHandlers, askToDelete);
  const getAction = (id: number) => options.find((option) => option.id === id)?.action;
  return { menuOptions: options.filter(({ title }) => title), getAction };
}
