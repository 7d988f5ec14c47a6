import { t } from '@/i18n/translate';
import { AdDetailTable } from './AdDetailTable';
import { AdFeatures } from './AdFeatures';
import type { AdSectionModel } from './AdPageModel';
import { AmenitiesTable } from './AmenitiesTable';
import { HTMLViewer } from './HTMLViewer';
import { MortgageCalculator } from './MortgageCalculator';

const ONLY_ARABIC = /^[\u0600-\u06FF\u0750-\u077F\uFB8A-\uFBF4\s]+$/;

export function AdDetailSection({ section, isPreview }: { section: AdSectionModel; isPreview: boolean }) {
  switch (section.kind) {
    case 'rows':
      return <AdDetailTable data={section.rows} title={section.title} previewAd={isPreview} />;
    case 'text':
      if (!section.html.trim()) return null;
      return <HTMLViewer html={section.html} title={t(section.title)} isAllArabic={ONLY_ARABIC.test(section.html)} />;
    case 'features':
      return <AdFeatures data={section.features} />;
    case 'amenities':
      return <AmenitiesTable data={section.groups} />;
    case 'mortgage':
      return section.price ? <MortgageCalculator price={section.price} /> : null;
  }
}
