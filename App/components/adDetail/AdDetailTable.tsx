import { memo } from 'react';
import { NUM_OF_ITEMS } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { DetailTableRow } from '@/services/records/siteAds';
import { flashAlert } from '@/utils/alertRequest';
import { openLink } from '@/utils/linkOpeners';
import { DetailTableItemRow } from './DetailTableItemRow';
import { Expandable } from './Expandable';

type Props = {
  data?: readonly DetailTableRow[];
  /** What the details are of: "Cars Details". */
  title?: string;
  /** In the preview of an ad, links lead nowhere. */
  previewAd?: boolean;
};

/** An ad's facts, the first three until all are asked for. */
export const AdDetailTable = memo(function AdDetailTable({ data = [], title = '', previewAd = false }: Props) {
  return (
    <Expandable title={t('detailedScreen:tableDetail', { name: title })} items={data} first={NUM_OF_ITEMS}>
      {(rows) =>
        rows.map((row, index) => (
          <DetailTableItemRow
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows stay in their order, and some say the same.
            key={index}
            {...row}
            pressable={!previewAd && !!row.link}
            pressableAction={(link) => openLink(link, flashAlert)}
          />
        ))
      }
    </Expandable>
  );
});
