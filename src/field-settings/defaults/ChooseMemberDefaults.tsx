/*
 * Chooses whether a user field starts without a member or with the record's creator. The stored
 * value is reduced to one of two options for display, a press in the sheet only sets a draft, and
 * closing the sheet turns the draft into the stored form. The form is therefore not touched while
 * the user is still choosing.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEmpty } from '@/utils/isEmpty';
import { DefaultEditor } from './DefaultEditor';
import { useDefaultValue } from './useDefaultValue';

const UserFieldDefaultType = { noDefaultMember: 0, reportCreator: 1 } as const;
type UserFieldDefaultType = (typeof UserFieldDefaultType)[keyof typeof UserFieldDefaultType];

/**
 * The order counts: the title is looked up with the option's number as the index, so type 0 must
 * stay first and type 1 second.
 */
const options = [
  {
    type: UserFieldDefaultType.noDefaultMember,
    title: 'user-field.default.no-default-member',
    testID: 'title-wrapper-no-default-member',
  },
  {
    type: UserFieldDefaultType.reportCreator,
    title: 'user-field.default.record-creator',
    testID: 'title-wrapper-report-creator',
  },
];

/** New records have no member, or the one who creates them. */
export const ChooseMemberDefaults = observer(function ChooseMemberDefaults() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  // Another client may have stored a list of members: it is kept until an option is chosen.
  const [value, setValue] = useDefaultValue<unknown>(UserFieldDefaultType.noDefaultMember);
  const [isOpen, setIsOpen] = useState(false);
  // Undefined means that nothing has been pressed since the sheet was last closed; the marked row
  // then follows the stored value.
  const [draft, setDraft] = useState<UserFieldDefaultType>();
  const stored = isEmpty(value) ? UserFieldDefaultType.noDefaultMember : UserFieldDefaultType.reportCreator;
  const title = options[stored]!.title;

  const close = () => {
    setIsOpen(false);
    // Compared with undefined because the option for no member is 0, which a plain truth test
    // would skip. The option numbers are not what is stored: draft 1 becomes 'current', draft 0
    // becomes null, and without a draft the form stays as it is.
    if (draft !== undefined) setValue(draft === UserFieldDefaultType.reportCreator ? 'current' : null);
    setDraft(undefined);
  };
  return (
    <DefaultEditor label={t('user-field.default.default-member')}>
      <Dropdown testID="single-select-defaults-container" arrowColor={color} onPress={() => setIsOpen(true)}>
        <MediumFont testID={`title-${t(title)}`}>{t(title)}</MediumFont>
      </Dropdown>
      <ChoiceSheet
        isVisible={isOpen}
        onClose={close}
        title={t('user-field.default.title')}
        header={{ hasTopBar: true, leftComponent: 'none', rightComponent: 'done', onClose: close }}
        isFullHeight={false}
        tabletHeight="fit"
      >
        {options.map((option) => (
          <ChoiceRow
            key={option.type}
            testID={option.testID}
            title={t(option.title)}
            isSelected={option.type === (draft ?? stored)}
            color={color}
            onPress={() => setDraft(option.type)}
          />
        ))}
      </ChoiceSheet>
    </DefaultEditor>
  );
});
