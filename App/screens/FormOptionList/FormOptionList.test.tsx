import { screen, userEvent } from '@testing-library/react-native';
import { renderOnHomeScreen } from '@/components/testing/renderOnHomeScreen';
import type { ScreenProps } from '@/navigation/params';
import FormOptionList from './index';

beforeEach(() => void jest.useFakeTimers());

test('returns numeric ids as numbers if only ids are requested', async () => {
  const navigation = {
    isFocused: () => true,
    getState: () => ({ index: 1, routes: [{ key: 'form' }, { key: 'options' }] }),
    dispatch: jest.fn(),
    goBack: jest.fn(),
  };
  const route = { params: { key: 'colour', options: [{ id: '3', name: 'Red' }] } };
  const props = { navigation, route } as unknown as ScreenProps<'FormOptionListScreen'>;
  renderOnHomeScreen(<FormOptionList {...props} />);
  await userEvent.press(await screen.findByText('Red'));
  await userEvent.press(screen.getByRole('button', { name: 'Done' }));
  const value = { colour: { isConversion: false, isMulti: false, dataArray: [3] } };
  expect(navigation.dispatch).toHaveBeenCalledWith(expect.objectContaining({ payload: { params: { value } } }));
});
