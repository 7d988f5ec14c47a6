import { useContext } from 'react';
import { AlertContext, type AlertOptions } from '@/components/alert';
import { LightButton } from '@/components/buttons';
import { TextDefault } from '@/components/typography';
import { FlashMessageType } from '@/config/CommonEnums';
import { showFlashMessage } from '@/utils/flash';
import { Row, Section } from '../Section';

const DIALOGS: Record<string, AlertOptions> = {
  Question: { title: 'Clear the search history?', rightBtnText: 'Yes', cancelBtn: 'Cancel' },
  'Three ways': {
    title: 'Leave this form?',
    description: 'Your ad is not posted yet. You can go on with a draft later.',
    rightBtnText: 'Discard',
    cancelBtn: 'Save as draft',
    showCross: true,
  },
  'With links': {
    title:
      'This number is in use. <a href="https://zellora.example">Read why</a> or call <a href="tel:+974 4400 1122">us</a>.',
    rightBtnText: 'OK',
  },
  'Own content': {
    title: 'Choose a branch',
    customComponent: <TextDefault center>West Bay</TextDefault>,
    rightBtnText: 'Claim',
    cancelBtn: 'Later',
    swapColors: true,
    action: () => undefined,
  },
};

export function Alerts() {
  const { showAlert } = useContext(AlertContext);
  const { SUCCESS, WARNING, DANGER } = FlashMessageType;
  return (
    <Section title="Dialogs and messages">
      <Row>
        {Object.entries(DIALOGS).map(([name, options]) => (
          <LightButton key={name} title={name} onPress={() => showAlert(options)} />
        ))}
      </Row>
      <Row>
        {[SUCCESS, WARNING, DANGER].map((alertType) => (
          <LightButton
            key={alertType}
            title={`Flash: ${alertType}`}
            onPress={() => showFlashMessage({ message: 'Your ad has been saved', alertType })}
          />
        ))}
      </Row>
    </Section>
  );
}
