import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { type OptionRow, Words } from '../words';
import { jobRoles } from './categories';
import type { Dice } from './dice';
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
    'We are a growing team in Doha and look for someone who likes to keep promises. You work with experienced colleagues, get proper training and a clear plan for your first three months. Housing and transport allowance, yearly ticket and health insurance are part of the package. Please send your CV with a few lines about yourself.',
    'The position is free from next month. You know your trade, speak English well and ideally some Arabic. We offer a six-day week with fixed hours, a transferable visa and a bonus after the first year. Interviews take place in our office in Al Sadd.',
  ],
  ar: [
    'نبحث عن شخص ملتزم للانضمام إلى فريقنا في الدوحة. نوفر تدريباً كاملاً في الأشهر الثلاثة الأولى، وبدل سكن ومواصلات، وتذكرة سنوية وتأميناً صحياً. الدوام ثابت وبيئة العمل محترمة، ويفضل من لديه إقامة قابلة للنقل. الرجاء إرسال السيرة الذاتية مع نبذة قصيرة.',
  ],
};
const seekerTexts = {
  en: [
    'Based in Doha with a valid ID and ready to transfer. My last employer trusted me with the whole daily operation, and I am happy to share references. I learn new systems quickly, keep calm when it gets busy and arrive on time. Available within two weeks for full-time work, also in Lusail or Al Wakrah.',
    'I have worked in Qatar for several years and know the market, the people and the rules. Good English, basic Arabic and a driving licence. I am looking for a company where I can stay and grow, and I can start immediately.',
  ],
  ar: [
    'أقيم في الدوحة ولدي إقامة سارية قابلة للنقل وخبرة عملية في السوق المحلي. أجيد العربية والإنجليزية وأستخدم الأنظمة الحديثة بسرعة، وألتزم بالمواعيد وأعمل بهدوء تحت الضغط. أبحث عن شركة أستقر فيها وأتطور معها، ويمكنني البدء خلال أسبوعين من الآن.',
  ],
};

export function makeJobs(writer: ItemWriter, people: readonly Person[], dice: Dice): Item[] {
  const employers = people.filter((person) => person.company);
  return jobRoles.flatMap(([roleId, , , positions], index) =>
    positions.slice(0, index % 3 === 0 ? 1 : 2).map(([en, ar], at) => {
      const arabic = dice.chance(0.25);
      const employer = dice.pick(employers);
      const type = dice.pick(jobOptions.employment_type.slice(0, 3));
      const years = dice.pick(jobOptions.years_of_experience);
      const salary = dice.pick(jobOptions.salary_range);
      const level = dice.pick(jobOptions.job_level);
      const title = arabic ? `مطلوب ${ar}` : `${en}${dice.chance(0.3) ? ' - join now' : ''}`;
      const item = writer.write({
        category: CATEGORIES_IDS.Jobs,
        sub: roleId,
        title,
        body: dice.pick(jobTexts[arabic ? 'ar' : 'en']),
        price: '',
        picture: 'logo',
        pictures: 0,
        facts: [
          { label: 'Employment Type', field: 'employment_type', value: say(type) },
          { label: 'Years of Experience', field: 'years_of_experience', value: say(years) },
          { label: 'Salary Range', field: 'salary_range', value: say(salary) },
          { label: 'Job Level', field: 'job_level', value: say(level) },
        ],
        choices: {
          role: roleId,
          job_role_position: roleId * 10 + at + 1,
          emp_type: type[0],
          years: years[0],
          salary_range: salary[0],
          level: level[0],
        },
      });
      return {
        ...item,
        type: 'job' as const,
        user_id: employer.uid,
        poster: employer.name,
        position: new Words(en, ar),
        employment_type: say(type),
        company_logo: { id: 1, url: employer.picture },
      };
    }),
  );
}

export function makeSeekers(writer: ItemWriter, people: readonly Person[], dice: Dice): Item[] {
  const locals = people.filter((person) => !person.company);
  return jobRoles.map(([roleId, , , positions], index) => {
    const [en, ar] = dice.pick(positions);
    const person = locals[index % locals.length]!;
    const years = dice.pick(jobOptions.years_of_experience);
    const type = dice.pick(jobOptions.employment_type.slice(0, 2));
    const level = dice.pick(jobOptions.job_level);
    const item = writer.write({
      category: CATEGORIES_IDS.JobSeeker,
      sub: roleId,
      title: person.arabic ? `${ar} – أبحث عن عمل` : `${en} looking for a new role`,
      body: dice.pick(seekerTexts[person.arabic ? 'ar' : 'en']),
      price: '',
      picture: 'face',
      pictures: 0,
      facts: [
        { label: 'Employment Type', field: 'employment_type', value: say(type) },
        { label: 'Years of Experience', field: 'years_of_experience', value: say(years) },
        { label: 'Job Level', field: 'job_level', value: say(level) },
      ],
      choices: {
        role: roleId,
        job_role_position: roleId * 10 + 1,
        emp_type: type[0],
        years: years[0],
        level: level[0],
      },
    });
    return {
      ...item,
      type: 'jobseeker' as const,
      user_id: person.uid,
      poster: person.name,
      username: person.name,
      position: new Words(en, ar),
      years_of_experience: say(years),
      employment_type: say(type),
      jobseeker_photo: { id: 1, url: person.picture },
    };
  });
}

const say = (row: OptionRow) => new Words(row[1], row[2]);
