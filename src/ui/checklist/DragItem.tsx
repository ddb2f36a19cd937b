import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { isIOS } from '@/platform/device';
import { ShowAboveKeyboard } from '@/platform/ShowAboveKeyboard';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { htmlToText } from '@/utils/htmlToText';
import { useLatest } from '@/utils/useLatest';
import { aroundButtons } from '../buttons/aroundButtons';
import { removeLabel } from '../buttons/removeLabel';
import { Touchable } from '../buttons/Touchable';
import { useUnsaved } from '../hooks/useUnsaved';
import { CloseIcon } from '../icons/icons';
import { hasUnsupportedContent } from '../kavro-doc/documentContent';
import { importText } from '../kavro-doc/importText';
import { RichTextBuilder } from '../kavro-doc/mobileHtml';
import { MESSAGE_PAUSE } from '../kavro-doc/useLateMessages';
import { type ChecklistItem, isEmptyOrSpaces } from '../kavro-doc/useReachTextOps';
import { RowButton } from '../lists/RowActions';
import { SquareBox } from '../lists/SquareBox';
import { hasLink } from '../rich-text/hasLink';
import { InlineHtml } from '../rich-text/InlineHtml';
import { RichTextInput } from '../rich-text/RichTextInput';
import { loadTextEditor } from '../rich-text/TextEditor';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { DateUserOptions } from './DateUserOptions';
import type { ChecklistController } from './useChecklistFieldController';

/** The last letters can arrive after the press with which the text is left: until then, its editor stays, unseen. */
type Phase = 'open' | 'leaving' | 'closed';

type Props = {
  item: ChecklistItem;
  /** Without it, the item is read-only. */
  controller?: ChecklistController;
  /** Whether Enter opens another item. */
  canAdd?: boolean;
  /** The check box colour. */
  color: string;
  /** The width of the list, which limits the width of tooltips. */
  fieldModalWidth?: number;
  /** An item of a default value, in a list that can be reordered: it can neither be completed nor assigned. */
  isDefaultTab?: boolean;
};

const useStyles = makeStyles(({ colors, text, accents }) => ({
  row: { flexDirection: 'row', alignItems: 'flex-start', minHeight: 45, borderRadius: 12 },
  draggable: {
    minHeight: 52,
    marginBottom: 12,
    paddingHorizontal: 12,
    backgroundColor: colors.container.fieldBackground,
  },
  checkbox: { width: 32, minHeight: 45, paddingTop: 13 },
  text: { flex: 1 },
  // Offsets the editor's own padding.
  openText: { marginLeft: -12 },
  unseen: { position: 'absolute', width: '100%', opacity: 0, pointerEvents: 'none' },
  closedText: { minHeight: 45, justifyContent: 'center', paddingVertical: 8 },
  html: { fontSize: text.medium.size, lineHeight: 22, fontWeight: '400' },
  completed: { color: colors.texts.gray, textDecorationLine: 'line-through' },
  mention: { color: accents.link },
  delete: { width: 32, height: 45, alignItems: 'flex-end', justifyContent: 'center' },
}));

const animateNextLayout = () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);

/**
 * One item of a checklist; a press on its text opens the editor. Editing ends when something else in the list
 * is pressed, not on blur: the item's own toolbar and pickers take the focus too.
 */
export const DragItem = observer(function DragItem({
  item,
  controller,
  canAdd = true,
  color,
  fieldModalWidth = 0,
  isDefaultTab = false,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { fieldStore } = useStores();
  const isViewOnly = useIsViewOnly();
  const canOpen = controller !== undefined && !isViewOnly && !hasUnsupportedContent(item.content.data);
  useEffect(() => {
    // An editor that cannot be loaded says so when it is opened.
    if (canOpen) loadTextEditor().catch(() => undefined);
  }, [canOpen]);
  const [phase, setPhase] = useState<Phase>(canOpen && isEmptyOrSpaces(item) ? 'open' : 'closed');
  const isOpen = phase === 'open';
  const typedHtml = useRef<string>(undefined);
  const [hasTyped, setHasTyped] = useState(false);
  const [lateChanges, setLateChanges] = useState(0);
  useUnsaved(hasTyped);
  /** After Enter, the next letters can arrive before the row has been rendered with the next item. */
  const edited = useRef(item);
  useLayoutEffect(() => {
    edited.current = item;
  }, [item]);

  /** Commits the typed text and returns the updated item. */
  const commit = (): ChecklistItem => {
    const html = typedHtml.current;
    typedHtml.current = undefined;
    setHasTyped(false);
    if (html !== undefined) {
      edited.current = { ...edited.current, content: { data: importText(html), html } };
      controller?.onItemChange(edited.current);
    }
    return edited.current;
  };
  const leave = () => {
    setPhase('leaving');
    return commit();
  };
  const close = () => {
    const left = commit();
    setPhase('closed');
    if (isEmptyOrSpaces(left)) controller?.onItemDelete(left);
  };
  const submit = () => {
    const left = commit();
    if (controller && canAdd && !isEmptyOrSpaces(left)) edited.current = controller.continueBelow(left);
    else close();
  };
  const latest = useLatest({ leave, close });
  useEffect(() => {
    if (!isOpen) return;
    return reaction(
      () => fieldStore.richTextTrigger,
      () => latest.current.leave(),
    );
  }, [isOpen, fieldStore, latest]);
  useEffect(() => {
    if (phase !== 'leaving') return;
    const timer = setTimeout(() => latest.current.close(), MESSAGE_PAUSE);
    return () => clearTimeout(timer);
  }, [phase, lateChanges, latest]);

  const text = htmlToText(item.content.html);
  const row = useRef<ComponentRef<typeof View>>(null);
  const show = useContext(ShowAboveKeyboard);
  useEffect(() => {
    if (!isOpen) return;
    show(row.current);
    return () => show(null);
    // After Enter, the row moves down.
  }, [isOpen, item.id, show]);

  const open = () => {
    fieldStore.triggerRichTextBlur();
    if (isIOS) animateNextLayout();
    setPhase('open');
  };
  return (
    <View ref={row} onLayout={isOpen ? () => show(row.current) : undefined}>
      <View style={[styles.row, isDefaultTab && styles.draggable]}>
        {isDefaultTab ? null : (
          <Touchable
            testID="checkbox-wrapper"
            role="checkbox"
            aria-checked={item.completed}
            accessibilityLabel={`${t(`field-types.checklist.${item.completed ? 'completed' : 'open'}`)}: ${text}`}
            hitSlop={{ left: 12, right: 4 }}
            onPress={
              controller &&
              (() => {
                animateNextLayout();
                controller.onCheckboxPress(isOpen ? leave() : item);
              })
            }
            style={styles.checkbox}
          >
            <SquareBox selected={item.completed} color={color} />
          </Touchable>
        )}
        <View testID="check-item-rich-text" style={[styles.text, isOpen && styles.openText]}>
          {phase === 'closed' ? null : (
            <View style={!isOpen && styles.unseen}>
              <RichTextInput
                testID={isOpen ? 'focused-rich-editor' : undefined}
                autoFocus
                minHeight={45}
                color={color}
                label={t('field-types.checklist.title')}
                initialHTML={RichTextBuilder.convertToMobileHTML(item.content.html)}
                onChange={(html) => {
                  typedHtml.current = html;
                  setHasTyped(true);
                  if (!isOpen) setLateChanges((count) => count + 1);
                }}
                onSubmit={submit}
              />
            </View>
          )}
          {isOpen ? null : (
            <RowButton
              testID="webview-wrapper"
              {...(hasLink(item.content.html) && aroundButtons)}
              onPress={canOpen ? open : undefined}
              style={styles.closedText}
            >
              <InlineHtml
                html={RichTextBuilder.convertKavroDocHTML(item.content.html)}
                style={[styles.html, item.completed && styles.completed]}
                mentionStyle={styles.mention}
                hasLinks
              />
            </RowButton>
          )}
        </View>
        {isOpen ? (
          <Touchable
            testID="focused-delete-button"
            accessibilityLabel={removeLabel(t, text)}
            hitSlop={15}
            onPress={() => {
              if (isIOS) animateNextLayout();
              controller?.onItemDelete(item);
            }}
            style={styles.delete}
          >
            <CloseIcon size={12} fill={colors.buttons.close} />
          </Touchable>
        ) : null}
      </View>
      {isDefaultTab ? null : (
        <DateUserOptions
          item={item}
          isFocused={isOpen}
          onItemChanged={controller?.onItemChange}
          fieldModalWidth={fieldModalWidth}
        />
      )}
    </View>
  );
});
