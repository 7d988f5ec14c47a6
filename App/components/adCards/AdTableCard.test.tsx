import { fireEvent, screen } from '@testing-library/react-native';
import { renderOnHomeScreen } from '@/components/testing/renderOnHomeScreen';
import { AdActionContext } from '@/ownerActions/AdActionContext';
import { AdTableCard } from './AdTableCard';

const actions = {
  editAction: jest.fn(),
  promoteAction: jest.fn(),
  refreshAction: jest.fn(),
  deleteAction: jest.fn(),
  customAdAction: jest.fn(),
  publishSubscriberAction: jest.fn(),
  promoteSubscriberAction: jest.fn(),
};

test('editing and promoting a property passes the IDs that its back end expects', () => {
  renderOnHomeScreen(
    <AdActionContext value={actions}>
      <AdTableCard
        id={7}
        title="Flat"
        zelNextCategory="properties"
        categoryId={100561}
        propertyCategoryId={3}
        propertyTypeId={11}
        user_id={5013}
        actions={[
          { id: 1, name: 'Edit' },
          { id: 6, name: 'Promote' },
        ]}
        askToDelete={jest.fn()}
      />
    </AdActionContext>,
  );
  for (const name of ['Edit', 'Promote']) {
    fireEvent.press(screen.getByRole('button', { name: 'More options' }));
    fireEvent.press(screen.getByRole('menuitem', { name }));
  }
  expect(actions.editAction.mock.calls[0][0]).toMatchObject({ itemId: '7', adUserId: 5013 });
  expect(actions.promoteAction.mock.calls[0][0]).toMatchObject({ categoryId: 100561, subCategoryId: 11 });
});

test('a press handler replaces the detail screen', () => {
  const onPress = jest.fn();
  const { routes } = renderOnHomeScreen(<AdTableCard id={1} title="Kia" onPress={onPress} />, 'DetailedScreen');
  fireEvent.press(screen.getByText('Kia'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(routes()).toHaveLength(1);
});

test.each([
  [{ year: '2019' }, '2019'],
  [{ km: 12500 }, '12,500km'],
  [{ year: '2019', km: 0 }, '2019, 0km'],
  [{ year: '2019', km: '' }, '2019'],
])('a car shows its year and mileage if they are known: %o', (details, line) => {
  renderOnHomeScreen(<AdTableCard id={1} title="Kia" {...details} />);
  expect(screen.getByText(line)).toBeOnTheScreen();
});
