import { configure } from '@testing-library/react-native';

/** What a test waits for comes later on a busy machine. */
configure({ asyncUtilTimeout: 60_000 });
