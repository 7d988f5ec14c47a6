import { useState } from 'react';
import { View } from 'react-native';
import { ClickableImage } from '@/components/images/ClickableImage';
import { PreviewImage } from '@/components/images/PreviewImage';
import { ZelImage } from '@/components/images/ZelImage';
import { useGallery } from '@/components/media/useGallery';
import { ZelMenu } from '@/components/popupMenu/ZelMenu';
import type { PickedFile } from '@/utils/pickedFile';
import { GalleryRow, GallerySection } from '../GallerySection';
import { useSampleAds } from '../useSampleAds';

const options = [{ title: 'Edit' }, { title: 'Mark as sold' }, { title: 'Delete' }];

export function PictureSection() {
  const [pickedFiles, setPickedFiles] = useState<(PickedFile | undefined)[]>([]);
  const [firstAd, secondAd] = useSampleAds();
  const { openMultiGallery } = useGallery();
  const ignoreAlert = () => undefined;
  const addPictures = () => openMultiGallery(setPickedFiles, ignoreAlert);
  return (
    <GallerySection title="Pictures and menus">
      <GalleryRow>
        <ZelImage imgSource={firstAd?.image} />
        <ZelImage />
        <ZelImage imgSource="https://zellora.invalid/gone.jpg" imgStyle={{ width: 50, height: 50, borderRadius: 25 }} />
        <View style={{ width: 140, height: 90 }}>
          <ClickableImage imgSource={firstAd?.image} />
        </View>
        <View style={{ width: 140, height: 90 }}>
          <ClickableImage imgSource={firstAd?.image} imageSizeContain />
        </View>
        <ZelMenu options={options} />
      </GalleryRow>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        <PreviewImage
          imgSource={firstAd && { uri: firstAd.image }}
          isCover
          isSelected
          btnProps={{ onPress: addPictures }}
        />
        <PreviewImage imgSource={secondAd && { uri: secondAd.image }} btnProps={{ onPress: addPictures }} />
        <PreviewImage btnProps={{ disabled: true }} />
        {pickedFiles.map((file) => file && <PreviewImage key={file.uri} imgSource={file} />)}
      </View>
    </GallerySection>
  );
}
