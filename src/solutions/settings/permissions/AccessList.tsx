/*
 * Draws the content of a full-access sheet purely from its props: a header, a description, a
 * heading with the count, one row per person and a footer for adding. It keeps no list of its own:
 * the cross and the footer call back, and the rows change once the parent passes new `people`.
 * Leaving out both optional callbacks turns it into a plain list for reading.
 */
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getShownName } from '@/model/people/getShownName';
import { Touchable } from '@/ui/buttons/Touchable';
import { CloseIcon } from '@/ui/icons/icons';
import { ThinDivider } from '@/ui/lists/dividers';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { MemberTeamItem } from '@/ui/members/MemberTeamItem';
import { AddItemFooter } from '@/ui/sheets/AddItemFooter';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { ListHeading } from './ListHeading';
import type { Person } from './Person';

/**
 * `people` is shown in the given order, and its ids have to be unique because they serve as the
 * keys of the rows.
 */
interface Props {
  description: string;
  heading: string;
  people: readonly Person[];
  /** Without it, entries cannot be removed. */
  onRemove?: (id: string) => void;
  /**
   * Used only together with `onAdd`, as is `color`; without that callback the footer isn't
   * rendered.
   */
  addTitle: string;
  /** Without it, entries cannot be added. */
  onAdd?: () => void;
  color: string;
  /**
   * Back and done are just passed to the header. Whether changes are dropped or saved is up to the
   * parent.
   */
  onBack: () => void;
  onDone: () => void;
}

/**
 * `list` takes the height left over by the header and the footer, so the footer stays below the
 * scrolling rows. `person` takes the width left over in a row, which puts the cross at its end.
 */
const useStyles = makeStyles(({ colors, text }) => ({
  list: { flex: 1 },
  content: { padding: 16 },
  description: { marginBottom: 16, fontWeight: text.extraSmall.weight, color: colors.texts.gray },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  person: { flex: 1 },
  cross: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
}));

/** The content of a sheet that lists who has full access. */
export function AccessList(props: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  // `onRemove` is a constant here so that TypeScript still knows it is defined inside the
  // `onPress` closure; a check on `props.onRemove` wouldn't carry over into it.
  const { people, onRemove, onAdd } = props;
  // In each row `email` comes after the spread `person`, so the first address replaces the whole
  // list. The cross measures 24 by 24, and a `hitSlop` of 15 on each side raises its touch area to
  // as much as 54 by 54.
  return (
    <>
      <ModalHeader
        title={t('solution-edit.permissions.full-access')}
        leftComponent="back"
        rightComponent="done"
        onCancel={props.onBack}
        rightComponentAction={props.onDone}
      />
      <ThinDivider />
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        <SmallFont style={styles.description}>{props.description}</SmallFont>
        <ListHeading title={props.heading} count={people.length} />
        <GrowingRows>
          {people.map((person) => (
            <View key={person.id} style={styles.row}>
              <View style={styles.person}>
                <MemberTeamItem {...person} email={person.email?.[0]} />
              </View>
              {onRemove ? (
                <Touchable
                  testID={person.id}
                  accessibilityLabel={t('accessibility.remove-item', { name: getShownName(person) })}
                  hitSlop={15}
                  onPress={() => onRemove(person.id)}
                  style={styles.cross}
                >
                  <CloseIcon size={14} fill={colors.texts.lightGray} />
                </Touchable>
              ) : null}
            </View>
          ))}
        </GrowingRows>
      </ScrollView>
      {onAdd ? <AddItemFooter title={props.addTitle} color={props.color} onPress={onAdd} /> : null}
    </>
  );
}
