import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useContext, useEffect, useRef, useState } from 'react';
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
import { type ChecklistItem, isEmptyOrSpaces } from '../kavro-doc/useReachTextOps';
import { RowButton } from '../lists/RowActions';
import { SquareBox } from '../lists/SquareBox';
import { hasLink } from '../rich-text/hasLink';
import { InlineHtml } from '../rich-text/InlineHtml';
import { RichTextInput } from '../rich-text/RichTextInput';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { DateUserOptions } from './DateUserOptions';
import type { ChecklistController } from './useChecklistFieldController';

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
  const [isOpen, setIsOpen] = useState(canOpen && isEmptyOrSpaces(item));
  const typedHtml = useRef<string>(undefined);
  const [hasTyped, setHasTyped] = useState(false);
  useUnsaved(hasTyped);

  /** Commits the typed text and returns the updated item. */
  const leave = (): ChecklistItem => {
    const html = typedHtml.current;
    typedHtml.current = undefined;
    setHasTyped(false);
    setIsOpen(false);
    const edited = html === undefined ? item : { ...item, content: { data: importText(html), html } };
    if (isEmptyOrSpaces(edited)) controller?.onItemDelete(edited);
    else if (edited !== item) controller?.onItemChange(edited);
    return edited;
  };
  const latestLeave = useLatest(leave);
  useEffect(() => {
    if (!isOpen) return;
    return reaction(
      () => fieldStore.richTextTrigger,
      () => latestLeave.current(),
    );
  }, [isOpen, fieldStore, latestLeave]);

  const text = htmlToText(item.content.html);
  const row = useRef<ComponentRef<typeof View>>(null);
  const show = useContext(ShowAboveKeyboard);
  useEffect(() => (isOpen ? () => show(null) : undefined), [isOpen, show]);

  const open = () => {
    fieldStore.triggerRichTextBlur();
    if (isIOS) animateNextLayout();
    setIsOpen(true);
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
          {isOpen ? (
            <RichTextInput
              testID="focused-rich-editor"
              autoFocus
              minHeight={45}
              color={color}
              label={t('field-types.checklist.title')}
              initialHTML={RichTextBuilder.convertToMobileHTML(item.content.html)}
              onChange={(html) => {
                typedHtml.current = html;
                setHasTyped(true);
              }}
              onSubmit={() => {
                const left = leave();
                if (canAdd && !isEmptyOrSpaces(left)) controller?.onItemAdd(left);
              }}
            />
          ) : (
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
