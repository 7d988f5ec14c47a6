import { type ComponentRef, createContext, type RefObject, useContext } from 'react';
import type { ScrollView } from 'react-native';

interface FormScroll {
  scrollRef?: RefObject<ComponentRef<typeof ScrollView> | null>;
  scrollYRef?: RefObject<number>;
  /** Stores the vertical position of a field, so that the page can scroll to it. */
  setFieldPosition?: (field: string, y: number) => void;
}

/** Lets form rows scroll their page, to show an invalid field or to keep a long text above the keyboard. */
export const FormScrollContext = createContext<FormScroll>({});
export const useFormScrollContext = () => useContext(FormScrollContext);
