import { type ComponentRef, createContext, type RefObject, useContext } from 'react';
import type { ScrollView } from 'react-native';

interface FormScroll {
  scrollRef?: RefObject<ComponentRef<typeof ScrollView> | null>;
  scrollYRef?: RefObject<number>;
  /** Stores the vertical position of a field. */
  place?: (field: string, y: number) => void;
}

/** Lets rows scroll their page: to invalid fields, and to keep long texts above the keyboard. */
export const FormScrollContext = createContext<FormScroll>({});
export const useFormScroll = () => useContext(FormScrollContext);
