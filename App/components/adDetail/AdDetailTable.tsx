import { memo } from 'react';
import { NUM_OF_ITEMS } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { DetailTableRow } from '@/services/records/mainSiteAds';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { openLink } from '@/utils/linkOpeners';
import { DetailTableItemRow } from './DetailTableItemRow';
import { ExpandableSection } from './ExpandableSection';

type Props = {
  data?: readonly DetailTableRow[];
  /** Category of the ad, for a heading such as "Cars Details". */
  title?: string;
  previewAd?: boolean;
};

export const AdDetailTable = memo(function AdDetailTable({ data = [], title = '', previewAd = false }: Props) {
  return (
    <ExpandableSection
      title={t('detailedScreen:tableDetail', { name: title })}
      items={data}
      initialCount={NUM_OF_ITEMS}
    >
      {(rows) =>
        rows.map((row, index) => (
          <DetailTableItemRow
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows keep their order, and two can be identical.
            key={index}
            {...row}
            pressable={!previewAd && !!row.link}
            pressableAction={(link) => openLink(link, showAlertAsFlashMessage)}
          />
        ))
      }
    </ExpandableSection>
  );
});
