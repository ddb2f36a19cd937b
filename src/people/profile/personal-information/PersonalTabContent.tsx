/*
 * Draws the controls of one tab in a scroll view that makes room for the keyboard, with an
 * optional note above them. It holds no values itself: `getFormItems` describes the fields and
 * `FormControls` renders each description.
 */
import { useMemo } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { FormControls } from '@/ui/form-controls/FormControls';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { getFormItems, type PersonalTab } from './personalTabs';

type Props = { tab: PersonalTab; hasNote: boolean };

const useStyles = makeStyles(({ colors }) => ({
  content: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: 16, paddingBottom: 40 },
  note: { fontWeight: '400', color: colors.texts.mediumGray },
}));

export function PersonalTabContent({ tab, hasNote }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  // The tabs are module constants, so the items are rebuilt only when `t` changes, not whenever
  // the form renders again.
  const items = useMemo(() => getFormItems(tab, t), [tab, t]);
  return (
    <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {hasNote ? (
        <SmallFont style={styles.note}>{t('personal-information.tabs.general-information.topic')}</SmallFont>
      ) : null}
      {items.map((item) => (
        <FormControls key={item.name} item={item} />
      ))}
    </KeyboardScrollView>
  );
}
