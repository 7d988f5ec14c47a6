import { ScrollView, useWindowDimensions, View } from 'react-native';
import { AdCard, type AdCardProps } from '@/components/adCards/AdCard';
import { ListImagesSwiper } from '@/components/adCards/ListImagesSwiper';
import { PriceRow } from '@/components/adCards/PriceRow';
import { PromotedText } from '@/components/adCards/PromotedText';
import { AdType } from '@/config/AdFormConstants';
import { GalleryRow, GallerySection } from '../GallerySection';
import { useSampleAds } from '../useSampleAds';

const soldLabel = { label: 'Sold', color: '#B91C1C', translation: { en: 'Sold', ar: 'مباع' } };

/** Ads that are rare in the data of the local back end, such as sold ones or those with a very long title. */
const rareAds: AdCardProps[] = [
  {
    title: 'Long road home',
    price: 0,
    labels: [{ label: 'Featured', color: '#B7791F' }, soldLabel, { label: 'Urgent' }],
  },
  {
    title: 'شقة مفروشة بالكامل بإطلالة على البحر، غرفتان وصالة (اللؤلؤة)',
    price: 12500,
    price_measure: 'QAR / Month',
  },
  { title: 'Villa (5 BR) in West Bay Lagoon!', price_visibility: 'Price on request', price: 1 },
  { title: 'Site engineer', type: AdType.JOB, employment_type: 'Full-time', price: 9000 },
  { title: 'Accountant, 6 years of experience', type: AdType.JOBSEEKER },
  { title: 'Sofa', price: 'Make an offer', labels: [] },
];

export function CardSection() {
  const cards = useSampleAds().map(({ adId, image, ...ad }): AdCardProps => ({ ...ad, id: adId, pictures: [image] }));
  const pictures = cards.flatMap((card) => card.pictures ?? []);
  const columnWidth = (useWindowDimensions().width - 30) / 2 - 10;
  return (
    <GallerySection title="Ad cards">
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={{ gap: 10, padding: 5 }}>
        {cards.map((card) => (
          <AdCard key={card.id} {...card} hideFavourite isFeaturedRowItem />
        ))}
      </ScrollView>
      <GalleryRow>
        {rareAds.map((card, index) => {
          const hasPicture = index === 0;
          return <AdCard key={card.title} id={index} pictures={hasPicture ? pictures.slice(0, 1) : ['']} {...card} />;
        })}
      </GalleryRow>
      <GalleryRow>
        {cards.slice(4, 8).map((card, index) => (
          <AdCard
            key={card.id}
            {...card}
            pictures={pictures.slice(index, index + 4)}
            readyToMove={index > 0}
            isSearchResults
            swipeAble
            swiperWidth={columnWidth}
            imgContainer={{ height: 150 }}
            cardStyle={{ width: columnWidth, minHeight: 263 }}
          />
        ))}
      </GalleryRow>
      <View style={{ height: 220, marginHorizontal: -15 }}>
        <ListImagesSwiper fromDetail pictures={pictures} swiperImages={pictures.map((url) => ({ url }))} />
      </View>
      <View>
        <PromotedText giveTop={false} labels={[soldLabel]} />
        <PriceRow price={185000} price_measure="QAR" />
        <PriceRow price={0} employment_type="Part-time" employmentStyleProps={{ small: true, bold: true }} />
      </View>
    </GallerySection>
  );
}
