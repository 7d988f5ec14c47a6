import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useDebounce } from '@/components/hooks/useDebounce';
import { Screen } from '@/components/Screen';
import { ProgressView } from '@/components/steps/ProgressView';
import { TextDefault } from '@/components/typography/TextDefault';
import { FlashMessageType } from '@/config/CommonEnums';
import type { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { showFlashMessage } from '@/utils/flash';

/** What a page of a form of several pages offers its pager. */
export interface FormStepHandle {
  /** Shows what is wrong on the page; true when it may be passed. */
  submitAction: () => boolean;
  /** Says why the page may not be passed, where its fields do not say so themselves. */
  problem?: string;
  /** What the button at the end of the header does while the page is shown. */
  headerAction?: () => void;
  headerButton?: typeof ICONS_NAME.CLEAR_ALL | typeof ICONS_NAME.SAVE_DRAFT;
}

export interface FormPagerPage extends FormStepHandle {
  key: string;
  content: ReactNode;
}

/** Where the user stands in a form of several pages. Backwards is free; forwards leads past pages that are right. */
export function useFormPager(pages: readonly FormStepHandle[], startsReached: boolean) {
  const [current, setCurrent] = useState(0);
  const [furthest, setFurthest] = useState(0);
  const show = (page: number) => {
    setCurrent(page);
    setFurthest((before) => Math.max(before, page));
  };
  /** Goes to a page, or to the first one before it that is not right yet. True on arrival, and past the last page. */
  const goTo = (target: number) => {
    const wrong = target > current ? pages.slice(0, target).findIndex((page) => !page.submitAction()) : -1;
    if (wrong >= 0 || target < pages.length) show(wrong < 0 ? target : wrong);
    const message = pages[wrong]?.problem ?? (wrong >= 0 && wrong !== current && t('alertZel:fillRequired'));
    if (message) showFlashMessage({ message, alertType: FlashMessageType.WARNING });
    return wrong < 0;
  };
  // A double tap must not press the same button on the next page, too.
  const once = useDebounce((act: () => void) => act());
  return {
    current,
    isLast: current === pages.length - 1,
    reached: startsReached ? pages.length : furthest,
    goTo,
    next: () => once(() => goTo(current + 1)),
    /** Sends the form once all of it is right. */
    finish: (send: () => void) => once(() => goTo(pages.length) && send()),
    /** Shows the page before, if there is one. */
    back() {
      if (current > 0) show(current - 1);
      return current > 0;
    },
  };
}

type Props = {
  pager: ReturnType<typeof useFormPager>;
  pages: readonly FormPagerPage[];
  /** In the header, and above the pages. */
  title: string;
  heading: string;
  /** Covers the form while something is on its way. */
  busy: boolean;
  /** The buttons below the pages. */
  children: ReactNode;
};

/** A form of several pages. Each keeps its place while another one is shown. */
export function FormPager({ pager, pages, title, heading, busy, children }: Props) {
  const styles = useStyle();
  const { current, reached } = pager;
  const { headerButton, headerAction } = pages[current] ?? {};
  const [opened, setOpened] = useState<readonly number[]>([]);
  if (!opened.includes(current)) setOpened([...opened, current]);
  return (
    <Screen
      header={{ headerTitle: title, rightButtonText: headerButton, nextScreen: headerAction }}
      busy={busy}
      aboveHomeLine
    >
      <View style={styles.top}>
        <TextDefault H5 medium center role="heading">
          {heading}
        </TextDefault>
        <ProgressView
          totalStep={pages.length}
          currentStep={current}
          activeStep={reached}
          disabled={busy}
          clickAction={pager.goTo}
        />
      </View>
      {pages.map(({ key, content }, page) => (
        <View key={key} style={page === current ? styles.page : styles.away}>
          {opened.includes(page) && content}
        </View>
      ))}
      <View style={styles.buttons}>{children}</View>
    </Screen>
  );
}

const useStyle = themedStyles(() => ({
  top: { alignItems: 'center', ...Alignment.PTmedium },
  page: { flex: 1 },
  away: { display: 'none' },
  buttons: { gap: 10, ...Alignment.PHlarge, ...Alignment.PVsmall },
}));
