import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { type OptionRow, Words, words } from '../words';
import { jobRoles, type Position } from './categories';
import type { Dice } from './dice';
import { givenTo, isRecruiter } from './givenTo';
import type { Item, ItemWriter } from './item';
import type { Person } from './people';

/** Choices of the two job categories. */
export const jobOptions = {
  employment_type: [
    [1, 'Full time', 'دوام كامل'],
    [2, 'Part time', 'دوام جزئي'],
    [3, 'Contract', 'عقد مؤقت'],
    [4, 'Internship', 'تدريب'],
  ],
  job_level: [
    [1, 'Entry level', 'مبتدئ'],
    [2, 'Experienced', 'ذو خبرة'],
    [3, 'Senior', 'خبير'],
    [4, 'Manager', 'مدير'],
  ],
  years_of_experience: [
    [1, 'Less than 1 year', 'أقل من سنة'],
    [2, '1 to 3 years', 'من 1 إلى 3 سنوات'],
    [3, '4 to 7 years', 'من 4 إلى 7 سنوات'],
    [4, '8 years and more', '8 سنوات فأكثر'],
  ],
  salary_range: [
    [1, 'Up to QAR 3,000', 'حتى 3,000 ر.ق'],
    [2, 'QAR 3,000 to 7,000', 'من 3,000 إلى 7,000 ر.ق'],
    [3, 'QAR 7,000 to 15,000', 'من 7,000 إلى 15,000 ر.ق'],
    [4, 'More than QAR 15,000', 'أكثر من 15,000 ر.ق'],
  ],
} as const satisfies Record<string, readonly OptionRow[]>;

const jobTexts = {
  en: [
    'We are a growing team and look for someone who likes to keep promises. You work with experienced colleagues, get proper training and a clear plan for your first three months. Transport allowance and health insurance are part of the package. Please send your CV with a few lines about yourself.',
    'The position is free from next month. You are reliable and speak English and Arabic. We offer fixed hours, a transferable visa and a bonus after the first year. Interviews take place in our office.',
  ],
  ar: [
    'نبحث عن شخص ملتزم للانضمام إلى فريقنا. نوفر تدريباً كاملاً في الأشهر الثلاثة الأولى، وبدل مواصلات وتأميناً صحياً. الدوام ثابت وبيئة العمل محترمة، ويفضل من لديه إقامة قابلة للنقل. الرجاء إرسال السيرة الذاتية مع نبذة قصيرة.',
  ],
};
/** The second is for those who have worked for some years. */
const seekerTexts = {
  en: [
    'Living in Qatar and happy to share references. I learn new systems quickly, keep calm when it gets busy and arrive on time. I am looking for a team that I can count on, and that can count on me. Available within two weeks, anywhere in the country.',
    'I have worked in Qatar for several years and know the market, the people and the rules. Good English and Arabic and a driving licence. I am looking for a company where I can stay and grow, and I can start immediately.',
  ],
  ar: [
    'أقيم في قطر وأعرف السوق المحلي. أجيد العربية والإنجليزية وأستخدم الأنظمة الحديثة بسرعة، وألتزم بالمواعيد وأعمل بهدوء تحت الضغط. أبحث عن شركة أستقر فيها وأتطور معها، ويمكنني البدء خلال أسبوعين من الآن.',
  ],
};

/** Who leads others has some years behind him, and the last row of levels and salaries to himself. */
const yearsFor = ([, , , kind]: Position) => jobOptions.years_of_experience.slice(kind === 'leads' ? 2 : 0);
const levelsFor = ([, , , kind]: Position, years: OptionRow) =>
  kind === 'leads' ? jobOptions.job_level.slice(3) : earnedIn(years, jobOptions.job_level.slice(0, 3));
const salariesFor = ([, , , kind]: Position, years: OptionRow) =>
  earnedIn(years, jobOptions.salary_range.slice(0, kind === 'leads' ? 4 : 3));

/** What so many years lead to: the row at their own place in a list, or the one before. */
const earnedIn = <Row>([years]: OptionRow, rows: readonly Row[]) => rows.slice(Math.max(0, years - 2), years);

/** Roles that none of the companies has itself. */
const soughtByRecruiter: readonly string[] = [
  ...['Aviation', 'Banking', 'Construction', 'Education', 'Healthcare', 'Hospitality', 'Insurance', 'Oil & Gas'],
  ...['Beauty & Salon', 'Fitness & Sports', 'Housekeeping'],
];

/** What ads of both kinds have picked. */
const picked = (role: number, position: number, rows: Record<'type' | 'years' | 'level', OptionRow>) => ({
  role,
  job_role_position: role * 10 + position + 1,
  emp_type: rows.type[0],
  years: rows.years[0],
  level: rows.level[0],
});

function writeJob(writer: ItemWriter, employers: readonly Person[], dice: Dice, index: number, at: number): Item {
  const [sub, role, , positions] = jobRoles[index]!;
  const position = positions[at]!;
  const [en, ar, , kind] = position;
  const gender = kind === 'womenOnly' ? 'female' : index % 3 ? 'any' : 'male';
  const language = dice.chance(0.25) ? 'ar' : 'en';
  const drawn = dice.pick(employers);
  const type = dice.pick(jobOptions.employment_type.slice(0, 3));
  const years = dice.pick(yearsFor(position));
  const salary = dice.pick(salariesFor(position, years));
  const level = dice.pick(levelsFor(position, years));
  const item = writer.write({
    type: 'job',
    category: CATEGORIES_IDS.Jobs,
    sub,
    title: language === 'ar' ? `مطلوب ${ar}` : `${en}${dice.chance(0.3) ? ' - join now' : ''}`,
    body: dice.pick(jobTexts[language]),
    choices: { ...picked(sub, at, { type, years, level }), salary_range: salary[0], gender },
  });
  const employer = soughtByRecruiter.includes(role) ? employers.find(isRecruiter)! : drawn;
  return { ...givenTo(item, employer), position: new Words(en, ar), employment_type: words(type) };
}

export function makeJobs(writer: ItemWriter, people: readonly Person[], dice: Dice): Item[] {
  const employers = people.filter((person) => person.company);
  return jobRoles.flatMap(([, , , positions], index) =>
    positions.slice(0, index % 3 ? 2 : 1).map((_, at) => writeJob(writer, employers, dice, index, at)),
  );
}

export function makeSeekers(writer: ItemWriter, people: readonly Person[], dice: Dice): Item[] {
  const locals = people.filter((person) => !person.company);
  return jobRoles.map(([sub, , , positions], index) => {
    const position = dice.pick(positions);
    const seller = locals[index % locals.length]!;
    const en = position[0];
    const ar = position[seller.gender === 'female' ? 2 : 1];
    const years = dice.pick(yearsFor(position));
    const type = dice.pick(jobOptions.employment_type.slice(0, 2));
    const level = dice.pick(levelsFor(position, years));
    const item = writer.write({
      type: 'jobseeker',
      category: CATEGORIES_IDS.JobSeeker,
      sub,
      title: seller.arabic ? `${ar} – أبحث عن عمل` : `${en} looking for a new role`,
      body: dice.pick(seekerTexts[seller.arabic ? 'ar' : 'en'].slice(0, years[0] > 2 ? 2 : 1)),
      choices: picked(sub, positions.indexOf(position), { type, years, level }),
    });
    return {
      ...givenTo(item, seller),
      position: new Words(en, ar),
      years_of_experience: words(years),
      employment_type: words(type),
    };
  });
}
