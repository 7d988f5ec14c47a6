import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import { ScreenLayout } from '@/components/ScreenLayout';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { StarRating } from '../components/StarRating';
import { useCloseForm } from '../hooks/useCloseForm';
import { useExclusiveTask } from '../hooks/useExclusiveTask';
import { usePostOfferReviewMutation } from '../store/offerQueries';

const MAX_REVIEW_LENGTH = 80;

export default function ReviewForm({ route }: ScreenProps<'RewardReviewFormScreen'>) {
  const { offerId, onReviewSuccess } = route.params;
  const [rating, setRating] = useState(5);
  const { control, handleSubmit } = useForm({ defaultValues: { reviewText: '' } });
  const [postReview] = usePostOfferReviewMutation();
  const { busy, run } = useExclusiveTask();
  const { showMessageAndClose } = useCloseForm(onReviewSuccess);
  const styles = useStyle();

  const submit = handleSubmit(({ reviewText }) =>
    run(async () => {
      const { error } = await postReview({ offerId, rating, review: reviewText.trim() });
      if (error) return;
      showMessageAndClose(t('alertMessages:reviewSuccessTitle'), t('alertMessages:reviewSuccessText'));
      return 'done';
    }),
  );

  return (
    <ScreenLayout
      header={{ headerTitle: t('rewardReviews:reviewFormTitle'), rightButtonText: ICONS_NAME.DONE, nextScreen: submit }}
      busy={busy}
    >
      <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <TextDefault link forceRTL={false} style={styles.info}>
          {t('rewardReviews:reviewInfo')}
        </TextDefault>
        <View style={styles.rating}>
          <TextDefault H6 semiBold center>
            {t('rewardReviews:reviewHeading')}
          </TextDefault>
          <StarRating rating={rating} onRatingChange={setRating} starSize={30} />
        </View>
        <PaperFormInput
          control={control}
          name="reviewText"
          rules={{ maxLength: { value: MAX_REVIEW_LENGTH, message: t('rewardReviews:reviewMaxLengthError') } }}
          characterCount={MAX_REVIEW_LENGTH}
          label={t('rewardReviews:reviewFieldLabel')}
          multiline
          maxLength={MAX_REVIEW_LENGTH}
        />
      </ScrollView>
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  form: { rowGap: 20, ...Alignment.Plarge },
  info: { color: colors.lightFontColor, lineHeight: 22 },
  rating: { alignItems: 'center', rowGap: 15 },
}));
