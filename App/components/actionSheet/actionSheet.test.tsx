import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType, createRef } from 'react';
import { ActionSheetIOS } from 'react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { ActionSheetDialog } from './ActionSheetDialog';
import { NativeActionSheet } from './NativeActionSheet';
import type { ActionSheetHandle, ActionSheetProps } from './useActionSheetState';

const sheet = createRef<ActionSheetHandle>();
const takePhoto = jest.fn();
const cancel = jest.fn(() => sheet.current?.closeModal());

const sheetElement = (Sheet: ComponentType<ActionSheetProps>, modalTitle?: string) =>
  withAppProviders(
    <Sheet
      ref={sheet}
      modalTitle={modalTitle}
      actionArray={[
        { title: 'Take a photo', action: takePhoto },
        { title: 'Cancel', action: cancel },
      ]}
    />,
  );
const open = () => act(() => sheet.current?.showModal());
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('the Android sheet closes before it runs the selected action, and the cancel action closes it', () => {
  render(sheetElement(ActionSheetDialog));
  open();
  advanceTime(250);
  expect(screen.getByText('Select Media Type')).toBeTruthy();
  fireEvent.press(screen.getByText('Take a photo'));
  fireEvent.press(screen.getByText('Take a photo'));
  advanceTime(250);
  expect(screen.queryByText('Take a photo')).toBeNull();
  expect(takePhoto).not.toHaveBeenCalled();
  advanceTime(50);
  expect(takePhoto).toHaveBeenCalledTimes(1);

  open();
  advanceTime(250);
  fireEvent.press(screen.getByText('Cancel'));
  advanceTime(250);
  expect(screen.getByText('Cancel')).toBeTruthy();
  advanceTime(50);
  advanceTime(250);
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Cancel')).toBeNull();
});

test('the iOS sheet opens only once per request, even if its parent re-renders', () => {
  const present = jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockReturnValue();
  const dismiss = jest.spyOn(ActionSheetIOS, 'dismissActionSheet').mockReturnValue();
  const selectOption = (index: number) => act(() => present.mock.lastCall?.[1](index));
  render(sheetElement(NativeActionSheet, 'Choose Image'));
  open();
  open();
  screen.rerender(sheetElement(NativeActionSheet, 'Choose Image'));
  expect(present).toHaveBeenCalledTimes(1);
  expect(present.mock.lastCall?.[0]).toEqual({
    title: 'Choose Image',
    options: ['Take a photo', 'Cancel'],
    cancelButtonIndex: 1,
  });
  selectOption(0);
  expect(takePhoto).toHaveBeenCalledTimes(1);

  open();
  selectOption(1);
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(dismiss).not.toHaveBeenCalled();
  open();
  act(() => sheet.current?.closeModal());
  expect(dismiss).toHaveBeenCalledTimes(1);
});
