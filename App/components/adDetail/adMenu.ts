import { useContext } from 'react';
import { AdType } from '@/config/AdFormConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { AdActionContext } from '@/ownerActions/AdActionContext';
import { type DeletedAd, logAdAction, ownerEntries } from '@/ownerActions/ownerEntries';
import type { AdPageModel } from './AdPageModel';

export const logAction = ({ analytics }: AdPageModel, actionType: string) => logAdAction(actionType, analytics);

const WORK: Partial<Record<number, string>> = {
  [CATEGORIES_IDS.Jobs]: AdType.JOB,
  [CATEGORIES_IDS.JobSeeker]: AdType.JOBSEEKER,
};

const nothing = () => undefined;

/** What the owner of the ad may do with it; an action is found by its id. */
export function useOwnerEntries(ad: AdPageModel, isDraft: boolean, askToDelete: (ad: DeletedAd) => void = nothing) {
  const type = ad.type || WORK[ad.categoryId ?? 0] || AdType.CLASSIFIED;
  const entries = ownerEntries({ ...ad, ...ad.ownership, type, isDraft }, useContext(AdActionContext), askToDelete);
  return { entries, does: (id: number) => entries.find((entry) => entry.id === id)?.action };
}
