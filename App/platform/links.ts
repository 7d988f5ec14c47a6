import { Linking, Share } from 'react-native';

export type Links = {
  canOpen(url: string): Promise<boolean>;
  /** Rejects when nothing on the device opens the link. */
  open(url: string): Promise<void>;
  /** The system's share sheet; resolves too when the user closes it without sharing. */
  share(content: { message: string; url: string }): Promise<void>;
  /** The app's page in the system settings. */
  openSettings(): Promise<void>;
  /** Hands over the link that started the app, then each link opened while it runs; returns the stop function. */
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
  listen(listener) {
    let stopped = false;
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    Linking.getInitialURL()
      .then((url) => url && !stopped && listener(url))
      .catch((error) => console.error('The link that started the app is unknown', error));
    return () => {
      stopped = true;
      subscription.remove();
    };
  },
};
