import { ActivityIndicator, View } from 'react-native';

export function App() {
  return (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <ActivityIndicator />
    </View>
  );
}
