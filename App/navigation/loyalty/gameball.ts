import { createRef } from 'react';
import { GAME_BALL_API } from '@/config/settings';
import { crashReports } from '@/platform/crashReports';
import { isRecord } from '@/services/params';
import type { Id } from '@/services/records/readers';
import type { RootState } from '@/store/RootReducers';
import { shell } from '@/store/shell';
import { COLORS } from '@/theme/colors';

const WIDGET = 'https://m.gameball.app';
const SERVICE = 'https://api.gameball.co/api';

/** The mounted widget; empty while it is off. */
export const gameball = createRef<{ showProfile: () => void }>();

let color: string = COLORS.primaryOrange;

/** The back end's switch turns the widget on, in a build that holds its key. */
export const isLoyaltyOn = (state: RootState) => Boolean(GAME_BALL_API && state.auth.config.gameball);

/** The page that shows a player, or a guest, what they have earned. */
export const profilePage = (playerId: Id = '') =>
  `${WIDGET}/?${new URLSearchParams({
    playerid: String(playerId),
    lang: 'en',
    platform: 'any',
    main: color.replace('#', ''),
    apiKey: GAME_BALL_API,
  })}`;

/** The app has a sign-in of its own. */
export const asksToSignIn = (address: string) => /\/login|register/i.test(address);

shell.loyalty = {
  async start(apiKey) {
    try {
      const reply = await fetch(`${SERVICE}/v1.0/Bots/BotSettings?c=mobile`, { headers: { APIKey: apiKey } });
      const settings: unknown = await reply.json();
      const look = isRecord(settings) && isRecord(settings.response) ? settings.response.botMainColor : undefined;
      if (typeof look === 'string' && /^#[\da-f]{6}$/i.test(look)) color = look;
    } catch (error) {
      crashReports.record(error);
    }
  },
  async setPlayer(id, name) {
    if (!id) return;
    const reply = await fetch(`${SERVICE}/v4.0/integrations/customers`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', APIKey: GAME_BALL_API },
      body: JSON.stringify({ customerId: id, customerAttributes: { displayName: name } }),
    });
    if (!reply.ok) throw new Error(`The loyalty service answered ${reply.status}`);
  },
};
