import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { makeMutable } from 'react-native-reanimated';
import { inKit } from '@/components/testing/inKit';
import { Pagination } from './Pagination';
import { ProgressView } from './ProgressView';

test('only steps already reached lead back', async () => {
  const user = userEvent.setup();
  const go = jest.fn();
  const steps = (props?: object): ReactElement =>
    inKit(<ProgressView activeStep={2} currentStep={1} clickAction={go} {...props} />);
  render(steps());
  for (const step of screen.getAllByRole('button')) await user.press(step);
  expect(go.mock.calls).toEqual([
    [0, 1],
    [2, 1],
  ]);
  expect(screen.getByRole('button', { name: 'Step 2 of 4' })).toBeSelected();

  screen.rerender(steps({ disabled: true }));
  for (const step of screen.getAllByRole('button')) expect(step).toBeDisabled();
  screen.rerender(steps({ totalStep: 0 }));
  expect(screen.queryByRole('button')).toBeNull();
});

test.each([
  [2, 2, 0],
  [2, 1.96, -4],
  [2, 2.5, 50],
  [0, 3, 100],
  [0, 4.96, -4],
  [0, 5, 0],
])('dot %d of 5 pages, carousel at %d: filled but for %d', async (index, at, shift) => {
  jest.useFakeTimers();
  const place = makeMutable(at);
  render(inKit(<Pagination index={index} length={5} backgroundColor="red" animValue={place} />));
  act(() => jest.advanceTimersByTime(50));
  const [fill] = screen.root.findAll((node) => node.props.jestAnimatedStyle);
  expect(fill?.props.jestAnimatedStyle.value.transform[0].translateX).toBeCloseTo(shift);
});
