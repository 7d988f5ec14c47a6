import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType, createRef } from 'react';
import { ActionSheetIOS } from 'react-native';
import { inKit } from '@/components/testing/inKit';
import { CardSheet } from './CardSheet';
import { SystemSheet } from './SystemSheet';
import type { ActionSheetHandle, ActionSheetProps } from './sheetEntries';

const sheet = createRef<ActionSheetHandle>();
const takePhoto = jest.fn();
const cancel = jest.fn(() => sheet.current?.closeModal());

const drawn = (Sheet: ComponentType<ActionSheetProps>, modalTitle?: string) =>
  inKit(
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
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test("Android's card is gone when the action runs; cancel closes it itself", () => {
  render(drawn(CardSheet));
  open();
  pass(250);
  expect(screen.getByText('Select Media Type')).toBeTruthy();
  fireEvent.press(screen.getByText('Take a photo'));
  fireEvent.press(screen.getByText('Take a photo'));
  pass(250);
  expect(screen.queryByText('Take a photo')).toBeNull();
  expect(takePhoto).not.toHaveBeenCalled();
  pass(50);
  expect(takePhoto).toHaveBeenCalledTimes(1);

  open();
  pass(250);
  fireEvent.press(screen.getByText('Cancel'));
  pass(250);
  expect(screen.getByText('Cancel')).toBeTruthy();
  pass(50);
  pass(250);
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Cancel')).toBeNull();
});

test("the iPhone's sheet comes up once each time, however often its owner is drawn", () => {
  const present = jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockReturnValue();
  const dismiss = jest.spyOn(ActionSheetIOS, 'dismissActionSheet').mockReturnValue();
  const answer = (index: number) => act(() => present.mock.lastCall?.[1](index));
  render(drawn(SystemSheet, 'Choose Image'));
  open();
  open();
  screen.rerender(drawn(SystemSheet, 'Choose Image'));
  expect(present).toHaveBeenCalledTimes(1);
  expect(present.mock.lastCall?.[0]).toEqual({
    title: 'Choose Image',
    options: ['Take a photo', 'Cancel'],
    cancelButtonIndex: 1,
  });
  answer(0);
  expect(takePhoto).toHaveBeenCalledTimes(1);

  open();
  answer(1);
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(dismiss).not.toHaveBeenCalled();
  open();
  act(() => sheet.current?.closeModal());
  expect(dismiss).toHaveBeenCalledTimes(1);
});
