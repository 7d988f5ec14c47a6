import { useState } from 'react';
import { View } from 'react-native';
import { ClickableImage } from '@/components/images/ClickableImage';
import { PreviewImage } from '@/components/images/PreviewImage';
import { ZelImage } from '@/components/images/ZelImage';
import { useGallery } from '@/components/media/useGallery';
import { ZelMenu } from '@/components/popupMenu/ZelMenu';
import type { PickedFile } from '@/utils/pickedFile';
import { Row, Section } from '../Section';
import { useSomeAds } from '../useSomeAds';

const options = [{ title: 'Edit' }, { title: 'Mark as sold' }, { title: 'Delete' }];

export function Pictures() {
  const [picked, setPicked] = useState<(PickedFile | undefined)[]>([]);
  const [ad, other] = useSomeAds();
  const { openMultiGallery } = useGallery();
  const add = () => openMultiGallery(setPicked, () => undefined);
  return (
    <Section title="Pictures and menus">
      <Row>
        <ZelImage imgSource={ad?.image} />
        <ZelImage />
        <ZelImage imgSource="https://zellora.invalid/gone.jpg" imgStyle={{ width: 50, height: 50, borderRadius: 25 }} />
        <View style={{ width: 140, height: 90 }}>
          <ClickableImage imgSource={ad?.image} />
        </View>
        <View style={{ width: 140, height: 90 }}>
          <ClickableImage imgSource={ad?.image} imageSizeContain />
        </View>
        <ZelMenu options={options} />
      </Row>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        <PreviewImage imgSource={ad && { uri: ad.image }} isCover isSelected btnProps={{ onPress: add }} />
        <PreviewImage imgSource={other && { uri: other.image }} btnProps={{ onPress: add }} />
        <PreviewImage btnProps={{ disabled: true }} />
        {picked.map((file) => file && <PreviewImage key={file.uri} imgSource={file} />)}
      </View>
    </Section>
  );
}
