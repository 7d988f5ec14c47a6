import { Address } from '../words';
import type { Body } from './carModels';
import type { Dice } from './dice';

/** The same few variants serve many ads, so that the pictures stay a small download. What sells most has more of them. */
const variants: Record<string, number> = { phone: 8, tablet: 3, watch: 3 };

/**
 * Chooses the pictures of ads, by the names under which `pictures/drawn` keeps them: "suv-white/3-1" is subject,
 * variant and view. Variants are dealt in turn, so neighbours differ.
 */
export class Gallery {
  private readonly dealt = new Map<string, number>();

  constructor(private readonly dice: Dice) {}

  private deal(subject: string, of: number): string {
    const turn = this.dealt.get(subject) ?? 0;
    this.dealt.set(subject, turn + 1);
    return `${subject}/${(turn % of) + 1}`;
  }

  /** The outside from three sides, then the inside in the colour of its leather. */
  car(body: Body, paint: string, inside: string): string[] {
    const cover = `${this.deal(`${body}-${paint}`, 4)}-1`;
    const sides = `${body}-${paint}/${this.dice.whole(1, 2)}`;
    const all = [
      cover,
      `${sides}-2`,
      `${this.deal(`dashboard-${inside}`, 2)}-1`,
      `seats-${inside}/1-1`,
      `${sides}-3`,
      'alloy/1-1',
    ];
    return all.slice(0, this.dice.whole(4, all.length));
  }

  /** Some sellers start with the house, some with their best room. */
  home(outside: string, ...rooms: readonly string[]): string[] {
    const views = [`${this.deal(outside, 10)}-1`, ...rooms.map((room) => `${this.deal(room, 6)}-1`)];
    const first = rooms[0] === 'living' && this.dice.chance(0.45) ? this.dice.whole(1, 2) : 0;
    return [...views.splice(first, 1), ...views];
  }

  /** Views of one thing, up to three. */
  thing(subject: string, count: number): string[] {
    const variant = this.deal(subject, variants[subject] ?? 2);
    return Array.from({ length: count }, (_, view) => `${variant}-${view + 1}`);
  }
}

/** Pictures that belong to no ad. */
export const banner = 'banner/1-1';
export const showrooms = Array.from({ length: 9 }, (_, index) => `showroom/${index + 1}-1`);

/** The stored path of a picture on the hosts of the vehicles, properties and rewards back ends. */
export const stored = (name: string) => `qa/${name}.jpg`;

/** The whole address that the main site sends. */
export const address = (name: string) => new Address(`/media/site/${name}.webp`);
