import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HookFormRadioGroup } from '@/components/forms/HookFormRadioGroup';
import { useScrollViewRef } from '@/components/hooks/useScrollViewRef';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import { ScreenLayout } from '@/components/ScreenLayout';
import { TextDefault } from '@/components/typography/TextDefault';
import { FlashMessageType } from '@/config/CommonEnums';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { getStore } from '@/services/storeHolder';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { showFlashMessage } from '@/utils/flash';
import { openWhatsapp } from '@/utils/linkOpeners';
import type { PickedFile } from '@/utils/pickedFile';
import { RewardVideoUploadView } from '../components/RewardVideoUploadView';
import { GIFT_SEND_OPTION } from '../config/RewardsConstants';
import { useCloseForm } from '../hooks/useCloseForm';
import { useExclusiveTask } from '../hooks/useExclusiveTask';
import { FORCE_REFETCH } from '../store/OffersApi';
import { offerQueries, useGiftOfferMutation } from '../store/offerQueries';
import { EMPTY_GIFT_FORM, type GiftFormValues, giftOfferFormFields, MAX_MESSAGE_LENGTH } from '../utils/giftFormFields';
import { submitOnceToRewards } from '../utils/submitOnceToRewards';
import { uploadMedia } from '../utils/uploadMedia';

interface GiftResponse {
  redeemOfferId?: number;
  message?: string;
  uri?: string;
}

export default function GiftOfferForm({ route }: ScreenProps<'GiftOfferForm'>) {
  const { offerId, onGiftOfferSuccess } = route.params;
  const { control, handleSubmit } = useForm({ defaultValues: EMPTY_GIFT_FORM });
  const [video, setVideo] = useState<PickedFile>();
  const [isPicking, setPicking] = useState(false);
  const [giftOffer] = useGiftOfferMutation();
  const { busy, run } = useExclusiveTask();
  const { close, showMessageAndClose } = useCloseForm(onGiftOfferSuccess);
  const { scrollRef, scrollYRef, onScroll } = useScrollViewRef();
  const { bottom } = useSafeAreaInsets();
  const styles = useStyle();

  /** Uploads the video and returns its storage path, or undefined if the upload has failed. */
  const uploadVideo = async (file: PickedFile) => {
    const upload = await uploadMedia('video', [file]);
    return upload?.generatedPathImages[0]?.uri;
  };
  const sendGift = async ({ fullName, phoneNumber, contactEmail, message, sendOption }: GiftFormValues) => {
    const videoUri = video ? await uploadVideo(video) : '';
    if (videoUri === undefined) {
      showFlashMessage({
        message: 'An Error occurred while uploading video.',
        alertType: FlashMessageType.WARNING,
      });
      return undefined;
    }
    return giftOffer({
      offerId: Number(offerId),
      name: fullName,
      phone: phoneNumber,
      message,
      videoUri,
      isWhatsapp: sendOption === GIFT_SEND_OPTION.WhatsApp,
      ...(contactEmail ? { email: contactEmail } : {}),
    }).unwrap();
  };
  const findGiftsTo = async (name: string) => {
    const { data } = await getStore().dispatch(offerQueries.getLastClaims.initiate(undefined, FORCE_REFETCH)).unwrap();
    const gifts = data.filter(
      ({ offer, giftOffer: recipient }) => offer?.offerId === Number(offerId) && recipient?.name === name,
    );
    return new Map(gifts.map(({ redeemOfferId }) => [redeemOfferId, { redeemOfferId }]));
  };
  const submit = handleSubmit((values) =>
    run(async () => {
      const gift = {
        ...values,
        fullName: values.fullName.trim(),
        contactEmail: values.contactEmail.trim(),
        message: values.message.trim(),
      };
      const isWhatsapp = gift.sendOption === GIFT_SEND_OPTION.WhatsApp;
      const data = await submitOnceToRewards<GiftResponse | undefined>({
        content: { offerId, ...gift, video },
        // If the response to an earlier attempt was lost, `findSimilar` finds the created gift. A WhatsApp gift is
        // created again, because only the response contains the link to share.
        findSimilar: isWhatsapp ? undefined : () => findGiftsTo(gift.fullName),
        send: () => sendGift(gift),
      });
      if (!data) return;
      if (isWhatsapp) {
        const text = [data.message, data.uri].filter(Boolean).join('\n');
        void openWhatsapp(gift.phoneNumber, text, showAlertAsFlashMessage).then(close);
      } else showMessageAndClose(t('alertMessages:giftSuccessTitle'), t('alertMessages:giftSuccessText'));
      return 'done';
    }),
  );
  return (
    <ScreenLayout
      header={{ headerTitle: t('giftOfferForm:giftFormTitle'), rightButtonText: ICONS_NAME.SEND, nextScreen: submit }}
      busy={busy || isPicking}
    >
      <ScrollView
        ref={scrollRef}
        onScroll={onScroll}
        scrollEventThrottle={16}
        bounces={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.form, { paddingBottom: bottom + 20 }]}
      >
        <TextDefault link forceRTL={false} style={styles.info}>
          {t('giftOfferForm:giftOfferFormText')}
        </TextDefault>
        {giftOfferFormFields.map(({ name, label, rules, input }) => (
          <PaperFormInput
            key={name}
            control={control}
            name={name}
            rules={rules}
            label={label}
            returnKeyType="done"
            {...input}
            {...(name === 'message' && { characterCount: MAX_MESSAGE_LENGTH, scrollRef, scrollYRef })}
          />
        ))}
        <View style={styles.channel}>
          <HookFormRadioGroup
            control={control}
            name="sendOption"
            radioOptions={[
              { value: GIFT_SEND_OPTION.SMS, label: t('giftOfferForm:sendViaSms') },
              { value: GIFT_SEND_OPTION.WhatsApp, label: t('giftOfferForm:sendOnWhatsapp') },
            ]}
          />
        </View>
        <TextDefault bold role="heading" style={styles.heading}>
          {t('giftOfferForm:sendVideo')}
        </TextDefault>
        <RewardVideoUploadView selectedVideo={video} setSelectedVideo={setVideo} shouldStartLoading={setPicking} />
      </ScrollView>
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  form: { ...Alignment.PHlarge, ...Alignment.PTlarge },
  info: { color: colors.lightFontColor, lineHeight: 22 },
  channel: { ...Alignment.PVlarge },
  heading: { ...Alignment.PBmedium },
}));
