import { useState } from 'react';
import { LightButton } from '@/components/buttons/LightButton';
import { DeleteModal } from '@/components/dialogs/DeleteModal';
import { LocationPicker } from '@/components/dialogs/LocationPicker';
import { TextDefault } from '@/components/typography/TextDefault';
import { GalleryRow, GallerySection } from '../GallerySection';

const locations = [
  { id: 0, name: 'Any location', translation: { en: 'Any location', ar: 'أي موقع' } },
  { id: 1, name: 'Pearl (Qatar)', translation: { en: 'Pearl (Qatar)', ar: 'اللؤلؤة (قطر)' } },
  { id: 2, name: 'West Bay', translation: { en: 'West Bay', ar: 'الخليج الغربي' } },
  { id: 3, name: 'Al Wakra', translation: { en: 'Al Wakra', ar: 'الوكرة' } },
  { id: 4, name: 'Lusail', translation: { en: 'Lusail', ar: 'لوسيل' } },
];

export function DialogSection() {
  const [isDeleting, setIsDeleting] = useState(false);
  const [isPicking, setIsPicking] = useState(false);
  const [deletedCount, setDeletedCount] = useState(0);
  const [location, setLocation] = useState(locations[2]);
  return (
    <GallerySection title="Shared dialogs">
      <GalleryRow>
        <LightButton title="Delete" onPress={() => setIsDeleting(true)} />
        <LightButton title="Pick a location" onPress={() => setIsPicking(true)} />
      </GalleryRow>
      <TextDefault link>{`${deletedCount} deleted, ${location?.name}`}</TextDefault>
      <DeleteModal
        title="Delete this ad?"
        description="It is taken off the market for good, with its pictures."
        modalVisible={isDeleting}
        action={() => setDeletedCount(deletedCount + 1)}
        toggleModal={() => setIsDeleting(!isDeleting)}
      />
      <LocationPicker
        options={locations}
        selectedId={location?.id}
        modalVisible={isPicking}
        selectedOption={(option) => setLocation(locations.find(({ id }) => id === option.id))}
        hideModal={() => setIsPicking(false)}
      />
    </GallerySection>
  );
}
