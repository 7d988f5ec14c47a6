import { createRef } from 'react';
import { GAME_BALL_API } from '@/config/settings';
import { crashReports } from '@/platform/crashReports';
import type { Id } from '@/services/records/schema';
import { isPlainObject } from '@/services/requestParams';
import { featureRegistry } from '@/store/featureRegistry';
import type { RootState } from '@/store/RootReducers';
import { COLORS } from '@/theme/colors';

const WIDGET_URL = 'https://m.gameball.app';
const API_URL = 'https://api.gameball.co/api';

export const gameball = createRef<{ showProfile: () => void }>();

let mainColor: string = COLORS.primaryOrange;

/**
 * Whether the app offers the loyalty programme. This requires an API key in the build, and the back end can turn the
 * programme off.
 */
export const isLoyaltyEnabled = (state: RootState) => Boolean(GAME_BALL_API && state.auth.config.gameball);

/** URL of the page with a player's rewards, or with general information for visitors. */
export function getLoyaltyPageUrl(playerId: Id = '') {
  const query = new URLSearchParams({
    playerid: String(playerId),
    lang: 'en',
    platform: 'any',
    main: mainColor.replace('#', ''),
    apiKey: GAME_BALL_API,
  });
  return `${WIDGET_URL}/?${query}`;
}

/** Whether a URL is a sign-in or registration page of the loyalty programme. The app opens its own sign-in instead. */
export const isSignInUrl = (address: string) => /\/login|register/i.test(address);

featureRegistry.loyalty = {
  /**
   * Loads the colour for the programme's web page. The app calls this function with `GAME_BALL_API` after the back end
   * has turned on the programme.
   */
  async start(apiKey) {
    try {
      const response = await fetch(`${API_URL}/v1.0/Bots/BotSettings?c=mobile`, { headers: { APIKey: apiKey } });
      const settings: unknown = await response.json();
      const newColor =
        isPlainObject(settings) && isPlainObject(settings.response) ? settings.response.botMainColor : undefined;
      if (typeof newColor === 'string' && /^#[\da-f]{6}$/i.test(newColor)) mainColor = newColor;
    } catch (error) {
      crashReports.record(error);
    }
  },
  async setPlayer(id, name) {
    if (!id) return;
    const response = await fetch(`${API_URL}/v4.0/integrations/customers`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', APIKey: GAME_BALL_API },
      body: JSON.stringify({ customerId: id, customerAttributes: { displayName: name } }),
    });
    if (!response.ok) throw new Error(`The loyalty service answered ${response.status}`);
  },
};
