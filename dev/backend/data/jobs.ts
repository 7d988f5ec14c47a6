import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import {
  isArabic,
  type Language,
  LocalizedText,
  type OptionRow,
  type Translation,
  toLocalizedText,
  toOptionRows,
} from '../localization';
import { assignToOwner, isRecruitmentAgency } from './assignToOwner';
import { type JobPosition, jobRoles } from './categories';
import type { Person } from './people';
import type { SeededRandom } from './seededRandom';
import type { SiteAdWriter, StoredSiteAd } from './siteAd';

/** Option lists that jobs and job seekers share. */
export const jobOptionRows = {
  employment_type: toOptionRows(
    ['Full time', 'دوام كامل'],
    ['Part time', 'دوام جزئي'],
    ['Contract', 'عقد مؤقت'],
    ['Internship', 'تدريب'],
  ),
  job_level: toOptionRows(
    ['Entry level', 'مبتدئ'],
    ['Experienced', 'ذو خبرة'],
    ['Senior', 'خبير'],
    ['Manager', 'مدير'],
  ),
  years_of_experience: toOptionRows(
    ['Less than 1 year', 'أقل من سنة'],
    ['1 to 3 years', 'من 1 إلى 3 سنوات'],
    ['4 to 7 years', 'من 4 إلى 7 سنوات'],
    ['8 years and more', '8 سنوات فأكثر'],
  ),
  salary_range: toOptionRows(
    ['Up to QAR 3,000', 'حتى 3,000 ر.ق'],
    ['QAR 3,000 to 7,000', 'من 3,000 إلى 7,000 ر.ق'],
    ['QAR 7,000 to 15,000', 'من 7,000 إلى 15,000 ر.ق'],
    ['More than QAR 15,000', 'أكثر من 15,000 ر.ق'],
  ),
};

/**
 * The tasks of the job role stand between the start and one of the endings. The posting forms ask for at least 150
 * characters in a job, and for 200 in the profile of a job seeker.
 */
const texts: Record<'job' | 'jobSeeker', Record<Language, readonly [start: string, ...endings: string[]]>> = {
  job: {
    en: [
      'You will',
      'We offer proper training, a transport allowance and health insurance. Please send your CV with a few lines about yourself.',
      'We offer fixed hours, a transferable visa and a bonus after the first year. The position is open from next month.',
    ],
    ar: [
      'المهام:',
      'نوفر التدريب وبدل المواصلات والتأمين الصحي، والدوام ثابت وبيئة العمل محترمة. الرجاء إرسال السيرة الذاتية مع نبذة قصيرة.',
    ],
  },
  jobSeeker: {
    en: [
      'I can',
      'I live in Qatar, learn new systems quickly and keep calm when it gets busy. I am looking for a team that I can count on, and that can count on me. References are available.',
      'I speak English and Arabic, have a driving licence and am always on time. I am looking for a company where I can stay and grow, anywhere in the country, and I can start within two weeks.',
    ],
    ar: [
      'أجيد',
      'أقيم في قطر وأعرف السوق المحلي، وأتحدث العربية والإنجليزية وألتزم بالمواعيد وأعمل بهدوء تحت الضغط. أبحث عن شركة أستقر فيها وأتطور معها، ويمكنني البدء خلال أسبوعين من الآن.',
    ],
  },
};

function writeText(kind: keyof typeof texts, language: Language, tasks: Translation, dice: SeededRandom) {
  const [start, ...endings] = texts[kind][language];
  return `${start} ${tasks[language]}. ${dice.pick(endings)}`;
}

const isManager = ([, , , grade]: JobPosition) => grade === 4;

/** Picks the row at the position of this grade or experience, or the one before it. */
const pickNear = (rank: number, rows: readonly OptionRow[], dice: SeededRandom) =>
  dice.pick(rows.slice(Math.max(0, rank - 2), rank));

const pickExperience = ([, , , grade]: JobPosition, dice: SeededRandom) =>
  pickNear(grade, jobOptionRows.years_of_experience, dice);

const pickLevel = (position: JobPosition, [experienceId]: OptionRow, dice: SeededRandom) =>
  isManager(position)
    ? dice.pick(jobOptionRows.job_level.slice(3))
    : pickNear(experienceId, jobOptionRows.job_level.slice(0, 3), dice);

/** Job roles that only the recruitment agency offers, since none of the other companies works in that field. */
const RECRUITED_ROLES: readonly string[] = [
  ...['Aviation', 'Banking', 'Construction', 'Education', 'Engineering', 'Healthcare', 'Hospitality', 'Insurance'],
  ...['Oil & Gas', 'Beauty & Salon', 'Fitness & Sports', 'Housekeeping'],
];

const getWantedGender = ([, , , , womenOnly]: JobPosition, roleIndex: number) =>
  womenOnly ? 'female' : roleIndex % 3 ? 'any' : 'male';

const toChoices = (role: number, position: number, rows: Record<'type' | 'years' | 'level', OptionRow>) => ({
  role,
  job_role_position: role * 10 + position + 1,
  emp_type: rows.type[0],
  years: rows.years[0],
  level: rows.level[0],
});

export function makeJobs(writeAd: SiteAdWriter, people: readonly Person[], dice: SeededRandom): StoredSiteAd[] {
  const employers = people.filter((person) => person.company);
  return jobRoles.flatMap(([[sub, role], tasks, ...positions], roleIndex) =>
    positions.slice(0, roleIndex % 3 ? 2 : 1).map((position, positionIndex) => {
      const [en, ar, , grade] = position;
      const language = dice.chance(0.25) ? 'ar' : 'en';
      const randomEmployer = dice.pick(employers);
      const type = dice.pick(jobOptionRows.employment_type.slice(0, 3));
      const years = pickExperience(position, dice);
      const salary = pickNear(grade, jobOptionRows.salary_range, dice);
      const level = pickLevel(position, years, dice);
      const gender = getWantedGender(position, roleIndex);
      const ad = writeAd({
        type: 'job',
        category: CATEGORIES_IDS.Jobs,
        sub,
        title: language === 'ar' ? `مطلوب ${ar}` : `${en}${dice.chance(0.3) ? ' - join now' : ''}`,
        body: writeText('job', language, tasks, dice),
        choices: { ...toChoices(sub, positionIndex, { type, years, level }), salary_range: salary[0], gender },
      });
      const employer = RECRUITED_ROLES.includes(role) ? employers.find(isRecruitmentAgency)! : randomEmployer;
      return {
        ...assignToOwner(ad, employer),
        position: new LocalizedText(en, ar),
        employment_type: toLocalizedText(type),
      };
    }),
  );
}

export function makeJobSeekers(writeAd: SiteAdWriter, people: readonly Person[], dice: SeededRandom): StoredSiteAd[] {
  const privatePeople = people.filter((person) => !person.company);
  return jobRoles.map(([[sub], tasks, ...positions], index) => {
    const position = dice.pick(positions);
    const jobSeeker = privatePeople[index % privatePeople.length]!;
    const en = position[0];
    const language = isArabic(jobSeeker.name) ? 'ar' : 'en';
    const ar = position[jobSeeker.gender === 'female' ? 2 : 1];
    const years = pickExperience(position, dice);
    const type = dice.pick(jobOptionRows.employment_type.slice(0, 2));
    const level = pickLevel(position, years, dice);
    const ad = writeAd({
      type: 'jobseeker',
      category: CATEGORIES_IDS.JobSeeker,
      sub,
      title: language === 'ar' ? `${ar} – أبحث عن عمل` : `${en} looking for a new role`,
      body: writeText('jobSeeker', language, tasks, dice),
      choices: toChoices(sub, positions.indexOf(position), { type, years, level }),
    });
    return {
      ...assignToOwner(ad, jobSeeker),
      position: new LocalizedText(en, ar),
      years_of_experience: toLocalizedText(years),
      employment_type: toLocalizedText(type),
    };
  });
}
