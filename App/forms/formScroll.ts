import { type ComponentRef, createContext, type RefObject, useContext } from 'react';
import type { ScrollView } from 'react-native';

interface FormScroll {
  scrollRef?: RefObject<ComponentRef<typeof ScrollView> | null>;
  scrollYRef?: RefObject<number>;
  /** Notes how far down a field stands. */
  place?: (field: string, y: number) => void;
}

/** The page that rows stand on: it shows what is wrong, and keeps long texts above the keyboard. */
export const FormScrollContext = createContext<FormScroll>({});
export const useFormScroll = () => useContext(FormScrollContext);
