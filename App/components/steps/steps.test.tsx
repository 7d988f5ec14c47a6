import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { makeMutable } from 'react-native-reanimated';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { Pagination } from './Pagination';
import { ProgressView } from './ProgressView';

test('only steps that were already reached can be opened', async () => {
  const user = userEvent.setup();
  const onStepPress = jest.fn();
  const createProgressView = (props?: object): ReactElement =>
    withAppProviders(<ProgressView activeStep={2} currentStep={1} clickAction={onStepPress} {...props} />);
  render(createProgressView());
  for (const step of screen.getAllByRole('button')) await user.press(step);
  expect(onStepPress.mock.calls).toEqual([
    [0, 1],
    [2, 1],
  ]);
  expect(screen.getByRole('button', { name: 'Step 2 of 4' })).toBeSelected();

  screen.rerender(createProgressView({ disabled: true }));
  for (const step of screen.getAllByRole('button')) expect(step).toBeDisabled();
  screen.rerender(createProgressView({ totalStep: 0 }));
  expect(screen.queryByRole('button')).toBeNull();
});

test.each([
  [2, 2, 0],
  [2, 1.96, -4],
  [2, 2.5, 50],
  [0, 3, 100],
  [0, 4.96, -4],
  [0, 5, 0],
])('with dot %d of 5 and the carousel at page %d, the fill is shifted by %d', async (index, position, shift) => {
  jest.useFakeTimers();
  const animValue = makeMutable(position);
  render(withAppProviders(<Pagination index={index} length={5} backgroundColor="red" animValue={animValue} />));
  act(() => jest.advanceTimersByTime(50));
  const [fill] = screen.root.findAll((node) => node.props.jestAnimatedStyle);
  expect(fill?.props.jestAnimatedStyle.value.transform[0].translateX).toBeCloseTo(shift);
});
