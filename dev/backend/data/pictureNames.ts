import { RelativeUrl } from '../localization';
import type { CarBodyType } from './carModels';
import type { SeededRandom } from './seededRandom';

/** How many variants of a picture exist, by subject. Many ads share a picture to keep the download small. */
const VARIANT_COUNTS: Record<string, number> = { phone: 8, tablet: 3, watch: 3 };

/** Pictures for the rooms of an unfurnished home that would show furniture. */
const EMPTY_ROOMS: Record<string, string> = { living: 'emptyhall/1-1', bedroom: 'emptyhall/2-1' };

/**
 * Picks pictures for ads. A picture is named after its subject, variant and view, such as "suv-white/3-1". Ads next to
 * each other get different variants.
 */
export class PicturePicker {
  private readonly useCounts = new Map<string, number>();

  constructor(private readonly dice: SeededRandom) {}

  /** Returns subject and variant, such as "suv-white/3". */
  private getNextVariant(subject: string, variantCount: number): string {
    const useCount = this.useCounts.get(subject) ?? 0;
    this.useCounts.set(subject, useCount + 1);
    return `${subject}/${(useCount % variantCount) + 1}`;
  }

  /** Four to six pictures: exterior, dashboard, seats and a wheel. */
  car({ body, colour, interiorColour }: { body: CarBodyType; colour: string; interiorColour: string }): string[] {
    const subject = `${body}-${colour}`;
    const cover = `${this.getNextVariant(subject, 4)}-1`;
    // The other views of the exterior are only drawn for the first two variants.
    const exteriorVariant = `${subject}/${this.dice.integer(1, 2)}`;
    const pictures = [
      cover,
      `${exteriorVariant}-2`,
      `${this.getNextVariant(`dashboard-${interiorColour}`, 2)}-1`,
      `seats-${interiorColour}/1-1`,
      `${exteriorVariant}-3`,
      'alloy/1-1',
    ];
    return pictures.slice(0, this.dice.integer(4, pictures.length));
  }

  /** Pictures of the building and its rooms. The cover shows the building or, for some furnished homes, a room. */
  home([exterior, ...rooms]: readonly [string, ...string[]], isUnfurnished: boolean): string[] {
    const pictures = [`${this.getNextVariant(exterior, 10)}-1`];
    for (const room of rooms) {
      const picture = `${this.getNextVariant(room, 6)}-1`;
      pictures.push(isUnfurnished ? (EMPTY_ROOMS[room] ?? picture) : picture);
    }
    const coverIndex = rooms[0] === 'living' && this.dice.chance(0.45) ? this.dice.integer(1, 2) : 0;
    return isUnfurnished ? pictures : [...pictures.splice(coverIndex, 1), ...pictures];
  }

  /** Different views of the same thing. */
  thing(subject: string, count: number): string[] {
    const variant = this.getNextVariant(subject, VARIANT_COUNTS[subject] ?? 2);
    return Array.from({ length: count }, (_, view) => `${variant}-${view + 1}`);
  }
}

/** Pictures that don't belong to an ad. */
export const bannerPicture = 'banner/1-1';
export const showrooms = Array.from({ length: 9 }, (_, index) => `showroom/${index + 1}-1`);

/** Path of a picture as the vehicles, properties and rewards back ends store it. */
export const toMediaPath = (name: string) => `qa/${name}.jpg`;
export const getPictureName = (mediaPath: string) => mediaPath.slice('qa/'.length, -'.jpg'.length);

/** URL of a picture as the main site sends it. */
export const toSitePictureUrl = (name: string) => new RelativeUrl(`/media/site/${name}.webp`);
