import { FlashList } from '@shopify/flash-list';
import { type ComponentType, useState } from 'react';
import { AppRegistry, Button, Text } from 'react-native';

function List() {
  const [first, setFirst] = useState(0);
  return (
    <>
      <Button title="Earlier" onPress={() => setFirst(first - 10)} />
      <FlashList
        data={Array.from({ length: 200 - first }, (_, index) => first + index)}
        keyExtractor={String}
        renderItem={({ item }) => <Text style={{ height: item % 2 ? 60 : 100 }}>{`Row ${item}`}</Text>}
      />
    </>
  );
}

/** Pages that try the app's packages on the phone stage: `startPhone({ page: 'List' })` opens one in the app's place. */
const trials: Record<string, ComponentType> = { List };

for (const [name, Page] of Object.entries(trials)) AppRegistry.registerComponent(name, () => Page);
