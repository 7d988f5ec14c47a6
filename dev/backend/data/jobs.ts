import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isArabic, LocalizedText, type OptionRow, toLocalizedText, toOptionRows } from '../localization';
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

const jobTexts = {
  en: [
    'We are a growing team and look for someone who likes to keep promises. You work with experienced colleagues, get proper training and a clear plan for your first three months. Transport allowance and health insurance are part of the package. Please send your CV with a few lines about yourself.',
    'The position is free from next month. You are reliable and speak English and Arabic. We offer fixed hours, a transferable visa and a bonus after the first year. Interviews take place in our office.',
  ],
  ar: [
    'نبحث عن شخص ملتزم للانضمام إلى فريقنا. نوفر تدريباً كاملاً في الأشهر الثلاثة الأولى، وبدل مواصلات وتأميناً صحياً. الدوام ثابت وبيئة العمل محترمة، ويفضل من لديه إقامة قابلة للنقل. الرجاء إرسال السيرة الذاتية مع نبذة قصيرة.',
  ],
};
/** The second English text only fits people with some years of experience. */
const seekerTexts = {
  en: [
    'Living in Qatar and happy to share references. I learn new systems quickly, keep calm when it gets busy and arrive on time. I am looking for a team that I can count on, and that can count on me. Available within two weeks, anywhere in the country.',
    'I have worked in Qatar for several years and know the market, the people and the rules. Good English and Arabic and a driving licence. I am looking for a company where I can stay and grow, and I can start immediately.',
  ],
  ar: [
    'أقيم في قطر وأعرف السوق المحلي. أجيد العربية والإنجليزية وأستخدم الأنظمة الحديثة بسرعة، وألتزم بالمواعيد وأعمل بهدوء تحت الضغط. أبحث عن شركة أستقر فيها وأتطور معها، ويمكنني البدء خلال أسبوعين من الآن.',
  ],
};

/** Managers need at least four years of experience. Only they get the highest level and salary. */
const isManager = ([, , , requirement]: JobPosition) => requirement === 'leads';

const pickExperience = (position: JobPosition, dice: SeededRandom) =>
  dice.pick(jobOptionRows.years_of_experience.slice(isManager(position) ? 2 : 0));

/** Picks the row at the same position as this experience, or the one before it. */
const pickForExperience = ([experienceId]: OptionRow, rows: readonly OptionRow[], dice: SeededRandom) =>
  dice.pick(rows.slice(Math.max(0, experienceId - 2), experienceId));

const pickLevel = (position: JobPosition, experience: OptionRow, dice: SeededRandom) =>
  isManager(position)
    ? dice.pick(jobOptionRows.job_level.slice(3))
    : pickForExperience(experience, jobOptionRows.job_level.slice(0, 3), dice);

const pickSalary = (position: JobPosition, experience: OptionRow, dice: SeededRandom) =>
  pickForExperience(experience, jobOptionRows.salary_range.slice(0, isManager(position) ? 4 : 3), dice);

/** Job roles that only the recruitment agency offers, since none of the other companies works in that field. */
const RECRUITED_ROLES: readonly string[] = [
  ...['Aviation', 'Banking', 'Construction', 'Education', 'Healthcare', 'Hospitality', 'Insurance', 'Oil & Gas'],
  ...['Beauty & Salon', 'Fitness & Sports', 'Housekeeping'],
];

const getWantedGender = ([, , , requirement]: JobPosition, roleIndex: number) =>
  requirement === 'womenOnly' ? 'female' : roleIndex % 3 ? 'any' : 'male';

const toChoices = (role: number, position: number, rows: Record<'type' | 'years' | 'level', OptionRow>) => ({
  role,
  job_role_position: role * 10 + position + 1,
  emp_type: rows.type[0],
  years: rows.years[0],
  level: rows.level[0],
});

export function makeJobs(writeAd: SiteAdWriter, people: readonly Person[], dice: SeededRandom): StoredSiteAd[] {
  const employers = people.filter((person) => person.company);
  return jobRoles.flatMap(([[sub, role], ...positions], roleIndex) =>
    positions.slice(0, roleIndex % 3 ? 2 : 1).map((position, positionIndex) => {
      const [en, ar] = position;
      const language = dice.chance(0.25) ? 'ar' : 'en';
      const randomEmployer = dice.pick(employers);
      const type = dice.pick(jobOptionRows.employment_type.slice(0, 3));
      const years = pickExperience(position, dice);
      const salary = pickSalary(position, years, dice);
      const level = pickLevel(position, years, dice);
      const gender = getWantedGender(position, roleIndex);
      const ad = writeAd({
        type: 'job',
        category: CATEGORIES_IDS.Jobs,
        sub,
        title: language === 'ar' ? `مطلوب ${ar}` : `${en}${dice.chance(0.3) ? ' - join now' : ''}`,
        body: dice.pick(jobTexts[language]),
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
  return jobRoles.map(([[sub], ...positions], index) => {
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
      body: dice.pick(seekerTexts[language].slice(0, years[0] > 2 ? 2 : 1)),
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
