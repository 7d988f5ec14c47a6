import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** The least that an app of this stack can be: what it takes to show one text, nothing of ours can undercut. */
registerRootComponent(() => <Text>Zellora</Text>);
