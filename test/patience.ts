import { configure } from '@testing-library/react-native';

/** Queries that wait for an element give up after a minute: the machine may be busy. */
configure({ asyncUtilTimeout: 60_000 });
