import { useState } from 'react';
import {
  ColoredButton,
  IconButton,
  LightButton,
  LightIconButton,
  LinkButton,
  TransparentButton,
} from '@/components/buttons';
import { Row, Section } from '../Section';

const wide = { width: '100%' } as const;

export function Buttons() {
  const [busy, setBusy] = useState(false);
  const work = () => setBusy(true);
  return (
    <Section title="Buttons">
      <ColoredButton title="Post your ad" viewProps={wide} spinner={busy} onPress={work} />
      <ColoredButton title="Skip" viewProps={wide} textIcon={{ iconName: 'skip' }} />
      <Row>
        <IconButton title="Apply" onPress={work} spinner={busy} />
        <LightIconButton title="Sort by" />
        <LightButton title="Show all" spinner={busy} onPress={work} />
        <LightButton title="2020 - 2024" disabledView showCross />
        <LinkButton title="Read more" onPress={() => setBusy(false)} />
      </Row>
      <TransparentButton title="Create an account" spinner={busy} />
    </Section>
  );
}
