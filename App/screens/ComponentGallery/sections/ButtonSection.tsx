import { useState } from 'react';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { IconButton } from '@/components/buttons/IconButton';
import { LightButton } from '@/components/buttons/LightButton';
import { LightIconButton } from '@/components/buttons/LightIconButton';
import { LinkButton } from '@/components/buttons/LinkButton';
import { TransparentButton } from '@/components/buttons/TransparentButton';
import { t } from '@/i18n/translate';
import { GalleryRow, GallerySection } from '../GallerySection';

const fullWidth = { width: '100%' } as const;

export function ButtonSection() {
  const [busy, setBusy] = useState(false);
  const startLoading = () => setBusy(true);
  return (
    <GallerySection title="Buttons">
      <ColoredButton title={t('adForm:publishAd')} viewProps={fullWidth} spinner={busy} onPress={startLoading} />
      <ColoredButton title={t('registration:skip')} viewProps={fullWidth} textIcon={{ iconName: 'skip' }} />
      <GalleryRow>
        <IconButton title={t('iconHeader:APPLY')} onPress={startLoading} spinner={busy} />
        <LightIconButton title={t('filters:sortBy')} />
        <LightButton title={t('homeScreen:seeAll')} spinner={busy} onPress={startLoading} />
        <LightButton title="2020 - 2024" disabledView showCross />
        <LinkButton title={t('detailedScreen:readMore')} onPress={() => setBusy(false)} />
      </GalleryRow>
      <TransparentButton title={t('registration:signUp')} spinner={busy} />
    </GallerySection>
  );
}
