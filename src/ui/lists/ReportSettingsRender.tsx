import type { ReactNode } from 'react';
import { ComingSoonBadge } from '../feedback/ComingSoonBadge';
import { ArrowRight } from '../icons/ArrowRight';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import type { DescriptionItem } from './ActionItemDescription';
import { ActionListItem } from './ActionListItem';

export interface ReportSettingsItem {
  name: string;
  icon: ReactNode;
  onPress?: () => void;
  /** The current value, shown before the arrow. */
  selectedParam?: string;
  /** The summary under the name. */
  descriptionItems?: readonly DescriptionItem[];
  /** Disables the row, and shows a badge in place of the arrow. */
  comingSoon?: boolean;
  /** The badge's text; "Coming Soon" by default. */
  comingSoonText?: string;
}

const useStyles = makeStyles(({ colors }) => ({
  value: { color: colors.texts.gray },
}));

/** A view setting in a list: its name, a summary of its current value, and an arrow to its editor. */
export function ReportSettingsRender({ item }: { item: ReportSettingsItem }) {
  const styles = useStyles();
  const { name, icon, onPress, descriptionItems, selectedParam, comingSoon = false, comingSoonText } = item;
  return (
    <ActionListItem
      item={{ title: name, icon, onPress, descriptionItems }}
      isDisabled={comingSoon}
      comingSoon={comingSoon}
      rightComponent={
        comingSoon ? (
          <ComingSoonBadge text={comingSoonText} />
        ) : (
          <ArrowRight>
            {selectedParam ? <SmallFont style={styles.value}>{selectedParam}</SmallFont> : null}
          </ArrowRight>
        )
      }
    />
  );
}
