import { type Item, isActive } from '../data/item';
import { type Asked, Refusal } from '../request';

export const active = (asked: Asked) => asked.market.items.filter(isActive);

/** The ad of that id, as far as this user may see it. */
export function itemOf(asked: Asked, name: string, types: readonly Item['type'][]): Item {
  const id = asked.id(name);
  const item = asked.market.items.find((one) => one.id === id && types.includes(one.type));
  if (!item || (item.hidden.shelf === 'draft' && item.user_id !== asked.person?.uid))
    throw new Refusal(404, 'This ad is no longer here.');
  return item;
}
