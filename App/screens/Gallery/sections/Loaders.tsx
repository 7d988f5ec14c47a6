import { StyleSheet, View } from 'react-native';
import { LoadingLogo } from '@/components/loaders/LoadingLogo';
import { SortingLogo } from '@/components/loaders/SortingLogo';
import { Spinner } from '@/components/loaders/Spinner';
import { Row, Section } from '../Section';

export function Loaders() {
  return (
    <Section title="Loaders">
      <Row>
        <Spinner />
        <Spinner size="large" />
      </Row>
      <View style={styles.frame}>
        <LoadingLogo show />
      </View>
      <View style={styles.frame}>
        <SortingLogo show />
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({ frame: { height: 180 } });
