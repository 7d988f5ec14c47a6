import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import updateLocale from 'dayjs/plugin/updateLocale';
import utc from 'dayjs/plugin/utc';
import 'dayjs/locale/ar';
import i18next from 'i18next';
import { i18nReady } from './I18nSetup';

dayjs.extend(utc);
dayjs.extend(relativeTime);
dayjs.extend(updateLocale);

dayjs.updateLocale('en', {
  relativeTime: {
    future: 'Just now',
    past: '%s ago',
    s: 'a few seconds',
    ss: '%d seconds',
    m: '1 minute',
    mm: '%d minutes',
    h: '1 hour',
    hh: '%d hours',
    d: '1 day',
    dd: '%d days',
    w: '1 week',
    ww: '%d weeks',
    M: '1 month',
    MM: '%d months',
    y: '1 year',
    yy: '%d years',
  },
});

// Each of these texts already contains "ago", so `past` adds nothing.
dayjs.updateLocale('ar', {
  relativeTime: {
    future: 'نُشر الآن',
    past: '%s',
    s: 'قبل بضع ثوان',
    ss: '%d ثواني مضت',
    m: '١ دقيقة مضت',
    mm: '%d دقائق مضت ',
    h: '١ ساعة مضت',
    hh: '%d ساعات مضت',
    d: '١ يوم مضت',
    dd: '%d أيام مضت',
    w: '١ أسبوع مضت',
    ww: '%d أسابيع مضت',
    M: '١ شهرمضت',
    MM: '%d شهور مضت',
    y: '١ قبل عام',
    yy: '%d سنوات مضت',
  },
});

i18nReady.then(() => dayjs.locale(i18next.language));
