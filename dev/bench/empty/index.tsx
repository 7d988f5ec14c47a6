import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** The smallest app on these libraries, as the lower limit for the load times of ours. */
registerRootComponent(() => <Text>Zellora</Text>);
