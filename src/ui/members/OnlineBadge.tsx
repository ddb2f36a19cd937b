import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { namedDrawing } from '../icons/namedDrawing';
import { makeStyles } from '../theme/makeStyles';
import { AvatarSize } from './AvatarSize';

type Props = {
  avatarSize: AvatarSize;
  /** Without it, there is no dot. */
  isOnline?: boolean;
  children: ReactNode;
};

/** The dot of each avatar: its diameter, its border and its distance from the top right corner. */
const dots: Record<AvatarSize, readonly [size: number, borderWidth: number, inset: number]> = {
  [AvatarSize.xs]: [6, 1, 0],
  [AvatarSize.s]: [6, 1, 0],
  [AvatarSize.m]: [6, 1, 1],
  [AvatarSize.l]: [8, 1, 1],
  [AvatarSize.xl]: [8, 1, 3],
  [AvatarSize.xxl]: [12, 2, 5],
};

const useStyles = makeStyles(({ colors }) => ({
  frame: { alignSelf: 'center' },
  dot: { position: 'absolute', borderRadius: 6, borderColor: colors.main.light },
}));

/** An avatar with a green dot while the person is online, and a red one otherwise. */
export function OnlineBadge({ avatarSize, isOnline, children }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [size, borderWidth, inset] = dots[avatarSize];
  return (
    <View style={styles.frame}>
      {children}
      {isOnline === undefined ? null : (
        <View
          pointerEvents="none"
          testID={isOnline ? 'online-mark' : 'offline-mark'}
          {...namedDrawing(t(`member-directory.filters.${isOnline ? 'online' : 'offline'}`))}
          style={[
            styles.dot,
            { width: size, height: size, borderWidth, top: inset, right: inset },
            { backgroundColor: isOnline ? ColorsMaterialPalette.green[600] : ColorsMaterialPalette.red[400] },
          ]}
        />
      )}
    </View>
  );
}
