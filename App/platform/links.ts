import { Linking, Share } from 'react-native';

export type Links = {
  canOpen(url: string): Promise<boolean>;
  /** Rejects when nothing on the device opens the link. */
  open(url: string): Promise<void>;
  /** The system's share sheet; resolves too when the user closes it without sharing. */
  share(content: { message: string; url: string }): Promise<void>;
  /** The app's page in the system settings. */
  openSettings(): Promise<void>;
  /** The link that started the app. */
  launchLink(): Promise<string | undefined>;
  /** Hands over each link opened while the app runs; returns the stop function. */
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
