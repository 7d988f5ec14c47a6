import { useContext } from 'react';
import { AdActionContext } from '@/ownerActions/AdActionContext';
import { type AdToDelete, getOwnerMenuOptions, logAdAction } from '@/ownerActions/ownerMenuOptions';
import type { AdPageModel } from './AdPageModel';

export const logAdPageAction = ({ analytics }: AdPageModel, actionType: string) => logAdAction(actionType, analytics);

const noop = () => undefined;

/**
 * The actions that an ad's owner can use. `menuOptions` are the options of a menu. `getAction(id)` returns the
 * callback of the action with this ID. `askToDelete` is called when the owner chooses "Delete" in the menu.
 */
export function useOwnerActions(ad: AdPageModel, isDraft: boolean, askToDelete: (ad: AdToDelete) => void = noop) {
  const actionHandlers = useContext(AdActionContext);
  const options = getOwnerMenuOptions({ ...ad, ...ad.ownership, isDraft }, actionHandlers, askToDelete);
  const getAction = (id: number) => options.find((option) => option.id === id)?.action;
  return { menuOptions: options.filter(({ title }) => title), getAction };
}
