import * as account from './account';
import * as adForm from './adForm';
import * as ads from './ads';
import * as alerts from './alerts';
import * as browsing from './browsing';
import * as general from './general';
import * as optionLists from './optionLists';
import * as validation from './validation';

export const EnglishTexts = {
  ...general,
  ...alerts,
  ...browsing,
  ...ads,
  ...account,
  ...adForm,
  ...optionLists,
  ...validation,
};
