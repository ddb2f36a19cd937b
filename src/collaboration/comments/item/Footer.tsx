/*
 * Shows a comment's reactions and, if asked to, the way to its replies. Without reactions both
 * share one row; with them, the replies move below.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import type { CommentModel } from '@/model/records/CommentModel';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ReactionBadge } from '../reactions/ReactionBadge';
import { Reply } from './Reply';

type Props = { item: CommentModel; hasReplyRow: boolean };

const useStyles = makeStyles(() => ({
  footer: { marginTop: 12, gap: 12 },
  inOneRow: { flexDirection: 'row', alignItems: 'center', gap: 16 },
}));

export const Footer = observer(function Footer({ item, hasReplyRow }: Props) {
  const styles = useStyles();
  // The measured width of the footer, 0 until the first layout. ReactionBadge gets it as
  // modalWidth and is updated when the layout changes.
  const [width, setWidth] = useState(0);
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.footer, !item.reactions?.length && styles.inOneRow]}
    >
      <ReactionBadge key={item.id} reactions={item.reactions} commentId={item.id} modalWidth={width} />
      {hasReplyRow ? <Reply comment={item} /> : null}
    </View>
  );
});
