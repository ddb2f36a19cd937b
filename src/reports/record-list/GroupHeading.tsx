/*
 * Draws the arrow and the title of a group as two siblings without a wrapper, so the parent has to
 * lay them out in a row. `isOpen` only turns the arrow; the other props go to `GroupTitle`
 * unchanged.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { GroupTitle } from './GroupTitle';

type Props = ComponentProps<typeof GroupTitle> & { isOpen: boolean };

/**
 * The icon points down for an open group; the turn by -90 degrees makes it point right for a
 * closed one.
 */
const useStyles = makeStyles(() => ({
  arrow: { width: 32, alignItems: 'center' },
  closedArrow: { transform: [{ rotate: '-90deg' }] },
  title: { flexShrink: 1, minWidth: 0 },
}));

/** The start of a group's header line: the arrow and the title. */
export function GroupHeading({ isOpen, ...group }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <>
      <View style={[styles.arrow, !isOpen && styles.closedArrow]}>
        <ArrowDownSmallIcon fill={colors.texts.inputText} />
      </View>
      <View testID={`field-group-name ${group.title}`} style={styles.title}>
        <GroupTitle {...group} />
      </View>
    </>
  );
}
