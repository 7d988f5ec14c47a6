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

/** Picks from rows in ascending order: the row with the number `rank`, counted from 1, or the one before it. */
const pickNear = (rank: number, rows: readonly OptionRow[], dice: SeededRandom) =>
  dice.pick(rows.slice(Math.max(0, rank - 2), rank));

const pickExperience = ({ grade }: JobPosition, dice: SeededRandom) =>
  pickNear(grade, jobOptionRows.years_of_experience, dice);

const MANAGER_GRADE = 4;

/** Managers have a level of their own. For all others, the level depends on their experience. */
function pickLevel({ grade }: JobPosition, [experienceId]: OptionRow, dice: SeededRandom) {
  const managerLevels = jobOptionRows.job_level.slice(-1);
  const otherLevels = jobOptionRows.job_level.slice(0, -1);
  return grade === MANAGER_GRADE ? dice.pick(managerLevels) : pickNear(experienceId, otherLevels, dice);
}

/** Job roles that only the recruitment agency offers, since none of the other companies works in that field. */
const RECRUITED_ROLES: readonly string[] = [
  ...['Aviation', 'Banking', 'Construction', 'Education', 'Engineering', 'Healthcare', 'Hospitality', 'Insurance'],
  ...['Oil & Gas', 'Beauty & Salon', 'Fitness & Sports', 'Housekeeping'],
];

/** The demo has jobs for women, for men and for anyone. */
const getWantedGender = ({ womenOnly }: JobPosition, roleIndex: number) =>
  womenOnly ? 'female' : roleIndex % 3 === 0 ? 'male' : 'any';

export const getPositionId = (roleId: number, positionIndex: number) => roleId * 10 + positionIndex + 1;

/** Ids of the selected options, by the keys of `choices` in a stored ad. */
const toChoices = (
  roleId: number,
  positionIndex: number,
  { type: [typeId], years: [yearsId], level: [levelId] }: Record<'type' | 'years' | 'level', OptionRow>,
) => ({
  job_role_position: getPositionId(roleId, positionIndex),
  emp_type: typeId,
  years: yearsId,
  level: levelId,
});

export function makeJobs(writeAd: SiteAdWriter, people: readonly Person[], dice: SeededRandom): StoredSiteAd[] {
  const employers = people.filter((person) => person.company);
  return jobRoles.flatMap(([[roleId, roleName], tasks, positions], roleIndex) => {
    // A single job in every third role, and two in the others.
    const offeredPositions = positions.slice(0, roleIndex % 3 === 0 ? 1 : 2);
    return offeredPositions.map((position, positionIndex) => {
      const { en, arabicForMen: ar, grade } = position;
      const language = dice.chance(0.25) ? 'ar' : 'en';
      // Picked even if it isn't used: see `SeededRandom`.
      const randomEmployer = dice.pick(employers);
      const employer = RECRUITED_ROLES.includes(roleName) ? employers.find(isRecruitmentAgency)! : randomEmployer;
      const type = dice.pick(jobOptionRows.employment_type.filter(([, name]) => name !== 'Internship'));
      const years = pickExperience(position, dice);
      const [salaryId] = pickNear(grade, jobOptionRows.salary_range, dice);
      const level = pickLevel(position, years, dice);
      const gender = getWantedGender(position, roleIndex);
      const ad = writeAd({
        type: 'job',
        category: CATEGORIES_IDS.Jobs,
        sub: roleId,
        title: language === 'ar' ? `مطلوب ${ar}` : `${en}${dice.chance(0.3) ? ' - join now' : ''}`,
        body: writeText('job', language, tasks, dice),
        choices: { ...toChoices(roleId, positionIndex, { type, years, level }), salary_range: salaryId, gender },
      });
      return {
        ...assignToOwner(ad, employer),
        position: new LocalizedText(en, ar),
        employment_type: toLocalizedText(type),
      };
    });
  });
}

export function makeJobSeekers(writeAd: SiteAdWriter, people: readonly Person[], dice: SeededRandom): StoredSiteAd[] {
  const privatePeople = people.filter((person) => !person.company);
  const [fullTime, partTime] = jobOptionRows.employment_type;
  return jobRoles.map(([[roleId], tasks, positions], index) => {
    const position = dice.pick(positions);
    const jobSeeker = privatePeople[index % privatePeople.length]!;
    const language = isArabic(jobSeeker.name) ? 'ar' : 'en';
    const en = position.en;
    const ar = jobSeeker.gender === 'female' ? position.arabicForWomen : position.arabicForMen;
    const years = pickExperience(position, dice);
    const type = dice.pick([fullTime, partTime]);
    const level = pickLevel(position, years, dice);
    const ad = writeAd({
      type: 'jobseeker',
      category: CATEGORIES_IDS.JobSeeker,
      sub: roleId,
      title: language === 'ar' ? `${ar} – أبحث عن عمل` : `${en} looking for a new role`,
      body: writeText('jobSeeker', language, tasks, dice),
      choices: toChoices(roleId, positions.indexOf(position), { type, years, level }),
    });
    return {
      ...assignToOwner(ad, jobSeeker),
      position: new LocalizedText(en, ar),
      years_of_experience: toLocalizedText(years),
      employment_type: toLocalizedText(type),
    };
  });
}
