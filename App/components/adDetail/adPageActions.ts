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
  // Only ads of the main site have a type, and not all of them.
  const type = ad.type || JOB_AD_TYPES[ad.categoryId ?? 0] || AdType.CLASSIFIED;
  const menuOptions = getOwnerMenuOptions(
    { ...ad, ...ad.ownership, type, isDraft },
    useContext(AdActionContext),
    askToDelete,
  );
  return { menuOptions, getAction: (id: number) => menuOptions.find((entry) => entry.id === id)?.action };
}
