import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { ScreenLayout } from '@/components/ScreenLayout';
import { ProgressView } from '@/components/steps/ProgressView';
import { Announcement } from '@/components/typography/Announcement';
import { TextDefault } from '@/components/typography/TextDefault';
import { FlashMessageType } from '@/config/CommonEnums';
import type { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { showFlashMessage } from '@/utils/flash';

export interface FormStepHandle {
  /** Validates the page and shows its errors. Returns true if there are none. */
  submitAction: () => boolean;
  /**
   * The message to show if the page is invalid. Only pages without form fields need it, such as the page for pictures,
   * because form fields show their own errors.
   */
  problem?: string;
  headerAction?: () => void;
  headerButton?: typeof ICONS_NAME.CLEAR_ALL | typeof ICONS_NAME.SAVE_DRAFT;
}

export interface FormPagerPage extends FormStepHandle {
  key: string;
  content: ReactNode;
}

/**
 * Handles the navigation between the pages of a form. The user can always go back, but can only go forward past valid
 * pages.
 */
export function useFormPager(pages: readonly FormStepHandle[], areAllReached: boolean) {
  const [current, setCurrent] = useState(0);
  const [furthestPage, setFurthestPage] = useState(0);
  const show = (page: number) => {
    setCurrent(page);
    setFurthestPage((previous) => Math.max(previous, page));
  };
  /**
   * Goes to a page, or to the first invalid page before it. Returns whether all pages before `target` are valid. To
   * validate the whole form, pass `pages.length`.
   */
  const goToPage = (target: number) => {
    const isForward = target > current;
    const invalidPage = isForward ? pages.slice(0, target).findIndex((page) => !page.submitAction()) : -1;
    if (invalidPage < 0) {
      if (target < pages.length) show(target);
      return true;
    }
    show(invalidPage);
    // On the current page, the invalid fields already show their errors.
    const message = pages[invalidPage]?.problem ?? (invalidPage !== current && t('alertZel:fillRequired'));
    if (message) showFlashMessage({ message, alertType: FlashMessageType.WARNING });
    return false;
  };
  // Ignore the second tap of a double tap. It would press the same button on the next page.
  const ignoreDoubleTap = useThrottledCallback((action: () => void) => action());
  return {
    current,
    isLast: current === pages.length - 1,
    furthestPage: areAllReached ? pages.length : furthestPage,
    goToPage,
    next: () => ignoreDoubleTap(() => goToPage(current + 1)),
    /** Sends the form if all pages are valid. */
    finish: (send: () => void) =>
      ignoreDoubleTap(() => {
        const isValid = goToPage(pages.length);
        if (isValid) send();
      }),
    goBack() {
      if (current > 0) show(current - 1);
      return current > 0;
    },
  };
}

type Props = {
  pager: ReturnType<typeof useFormPager>;
  pages: readonly FormPagerPage[];
  /** `title` is shown in the header, `heading` above the pages. */
  title: string;
  heading: string;
  busy: boolean;
  children: ReactNode;
};

/** A form with several pages. Pages stay mounted after they were opened, so that they keep their scroll position. */
export function FormPager({ pager, pages, title, heading, busy, children }: Props) {
  const styles = useStyle();
  const { current, furthestPage } = pager;
  const { headerButton, headerAction } = pages[current] ?? {};
  const [openedPages, setOpenedPages] = useState<readonly number[]>([]);
  if (!openedPages.includes(current)) setOpenedPages([...openedPages, current]);
  return (
    <ScreenLayout
      header={{ headerTitle: title, rightButtonText: headerButton, nextScreen: headerAction }}
      busy={busy}
      hasBottomInset
    >
      <View style={styles.top}>
        <TextDefault H5 medium center role="heading">
          {heading}
        </TextDefault>
        <ProgressView
          totalStep={pages.length}
          currentStep={current}
          activeStep={furthestPage}
          disabled={busy}
          clickAction={pager.goToPage}
        />
        <Announcement text={t('spoken:step', { step: current + 1, total: pages.length })} />
      </View>
      {pages.map(({ key, content }, page) => (
        <View key={key} style={page === current ? styles.page : styles.hiddenPage}>
          {openedPages.includes(page) && content}
        </View>
      ))}
      <View style={styles.buttons}>{children}</View>
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(() => ({
  top: { alignItems: 'center', ...Alignment.PTmedium },
  page: { flex: 1 },
  hiddenPage: { display: 'none' },
  buttons: { gap: 10, ...Alignment.PHlarge, ...Alignment.PVsmall },
}));
