import { Linking, Share } from 'react-native';

export type Links = {
  canOpen(url: string): Promise<boolean>;
  /** Rejects if no app can open the link. */
  open(url: string): Promise<void>;
  /** Opens the share sheet. Resolves even if the user closes the sheet without sharing. */
  share(content: { message: string; url: string }): Promise<void>;
  openSettings(): Promise<void>;
  launchLink(): Promise<string | undefined>;
  /** Reports links that are opened while the app is running. Returns the unsubscribe function. */
  listen(listener: (url: string) => void): () => void;
};

export const links: Links = {
  canOpen: (url) => Linking.canOpenURL(url),
  async open(url) {
    await Linking.openURL(url);
  },
  async share(content) {
    await Share.share(content);
  },
  openSettings: () => Linking.openSettings(),
  launchLink: async () => (await Linking.getInitialURL()) ?? undefined,
  listen(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
