import { useState } from 'react';
import { View } from 'react-native';
import { ClickableImage, PreviewImage, ZelImage } from '@/components/images';
import { useGallery } from '@/components/media/useGallery';
import { ZelMenu } from '@/components/popupMenu/ZelMenu';
import type { PickedFile } from '@/utils/pickedFile';
import { Row, Section } from '../Section';

const icon = require('../../../../assets/icon.png');

const options = [{ title: 'Edit' }, { title: 'Mark as sold' }, { title: 'Delete' }];

export function Pictures() {
  const [picked, setPicked] = useState<(PickedFile | undefined)[]>([]);
  const { openMultiGallery } = useGallery();
  const add = () => openMultiGallery(setPicked, () => undefined);
  return (
    <Section title="Pictures and menus">
      <Row>
        <ZelImage imgSource={icon} />
        <ZelImage />
        <ZelImage imgSource="https://zellora.invalid/gone.jpg" imgStyle={{ width: 50, height: 50, borderRadius: 25 }} />
        <View style={{ width: 140, height: 90 }}>
          <ClickableImage imgSource={icon} />
        </View>
        <View style={{ width: 140, height: 90 }}>
          <ClickableImage imgSource={icon} imageSizeContain />
        </View>
        <ZelMenu options={options} />
      </Row>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        <PreviewImage imgSource={icon} isCover isSelected btnProps={{ onPress: add }} />
        <PreviewImage imgSource={icon} btnProps={{ onPress: add }} />
        <PreviewImage btnProps={{ disabled: true }} />
        {picked.map((file) => file && <PreviewImage key={file.uri} imgSource={file} />)}
      </View>
    </Section>
  );
}
