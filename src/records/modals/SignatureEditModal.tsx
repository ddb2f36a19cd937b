/*
 * Edits a signature that can be drawn or typed, with both kinds kept side by side in one draft
 * until the sheet is finished. The draft holds the typed text, the stored drawing and a flag for
 * new strokes, while the strokes themselves stay in the pad and are read from it at the end. The
 * stored drawing and the pad exclude each other: the pad is mounted only once there is no stored
 * image. Finishing picks one of the two kinds and writes the other as empty.
 */
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { TextInput, View } from 'react-native';
import { textMember } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useDraft } from '@/ui/hooks/useDraft';
import { useHasRoomForFooter } from '@/ui/hooks/useHasRoomForFooter';
import { useMaxLength } from '@/ui/inputs/useMaxLength';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Typography } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { trimTyped } from '@/utils/typedTexts';
import { SignaturePad, type SignaturePadHandle } from '../signature/SignaturePad';
import { SignatureTabs, SignatureType } from '../signature/SignatureTabs';
import { SigningArea } from '../signature/SigningArea';
import { EditMessage } from './EditMessage';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';

/**
 * Both the limit given to the input and the threshold of the message: the message appears from 300
 * characters on, thus also for a stored text that is longer.
 */
const LONGEST_NAME = 300;

const useStyles = makeStyles(({ colors }) => ({
  drawing: { height: '100%', justifyContent: 'center' },
  image: { width: '100%', height: '100%' },
  placeholder: {
    position: 'absolute',
    alignSelf: 'center',
    fontFamily: 'SignatureHandwriting',
    fontSize: 44,
    lineHeight: 56,
    color: withAlpha(colors.texts.labelGray, 0.6),
  },
  typing: { flexShrink: 1 },
  input: {
    height: 100,
    flexShrink: 1,
    padding: 0,
    textAlign: 'center',
    fontFamily: 'SignatureHandwriting',
    fontSize: 44,
    color: colors.texts.inputText,
    outlineWidth: 0,
  },
}));

export function SignatureEditModal() {
  return (
    <EditSheet name={Modal.signatureEditModal} isTall>
      <SignatureEditor />
    </EditSheet>
  );
}

interface SignatureDraft {
  tab: SignatureType;
  text: string;
  /** The stored drawing. A new one is on the pad. */
  image: string;
  /**
   * Only tells that something was drawn; the pad has to be read to get the drawing.
   */
  hasStrokes: boolean;
}

/**
 * A stored text opens the typing tab. Without one the drawing tab opens, whether or not there is a
 * drawing.
 */
function readDraft(value: unknown): SignatureDraft {
  const text = textMember(value, 'text');
  const tab = text ? SignatureType.type : SignatureType.draw;
  return { tab, text, image: textMember(value, 'image_base64'), hasStrokes: false };
}

/**
 * The tab is left out on purpose, as looking at the other tab edits nothing. Clearing a stored
 * drawing does count, because the image then differs from the first one.
 */
const isChanged = (draft: SignatureDraft, first: SignatureDraft) =>
  draft.hasStrokes || draft.text !== first.text || draft.image !== first.image;

/** A signature is either drawn or typed: saving one tab discards the value of the other. */
const SignatureEditor = observer(function SignatureEditor() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { field, value, done, close } = useEditModal();
  const hasRoomForTabs = useHasRoomForFooter();
  const pad = useRef<SignaturePadHandle>(null);
  const [draft, setDraft, first] = useDraft(field.slug, () => readDraft(value), isChanged);
  const { tab, text, image, hasStrokes } = draft;
  // Merges into the latest draft, not the rendered one, so that a stroke and another change in
  // quick succession do not undo each other.
  const change = (changes: Partial<SignatureDraft>) => setDraft((earlier) => ({ ...earlier, ...changes }));
  const maxLength = useMaxLength(LONGEST_NAME, text);
  const isDrawing = tab === SignatureType.draw;
  const hasDrawing = hasStrokes || image !== '';
  // Blanks alone are no signature.
  const hasText = trimTyped(text) !== '';
  // Concerns the open tab only: it decides on the placeholder and on whether clearing is possible,
  // even if the other tab is filled.
  const isEmpty = isDrawing ? !hasDrawing : !hasText;

  // Empties both tabs, not just the open one. While a stored image is shown there is no pad, hence
  // the optional call; removing the image is what mounts one.
  const clear = () => {
    change({ text: '', image: '', hasStrokes: false });
    pad.current?.clear();
  };
  // With "Ann" typed and nothing drawn, finishing on the drawing tab still saves "Ann"; with
  // strokes and no text, finishing on the typing tab saves the drawing. If both are filled, the
  // open tab wins. The pad is read before done closes the sheet, and without a pad the stored
  // image is written back.
  const finish = async () => {
    // Switching tabs alone is not a change.
    if (!isChanged(draft, first)) close();
    // If nobody has signed on the open tab, what is on the other one counts.
    else if (isDrawing ? hasDrawing || !hasText : hasDrawing && !hasText)
      done({ text: '', image_base64: (await pad.current?.read()) ?? image });
    else done({ text: trimTyped(text), image_base64: '' });
  };

  // For a required field the button is active as soon as either tab is filled, which matches the
  // fallback to the other tab in finish.
  return (
    <>
      <EditSheetHeader
        title={t('field-types.signature.add-signature')}
        leftComponent="cancel"
        onCancel={close}
        isActiveRightComponent={!field.params.required || hasDrawing || hasText}
        onDone={() => void finish()}
      />
      {hasRoomForTabs ? <SignatureTabs value={tab} onChange={(chosen) => change({ tab: chosen })} /> : null}
      <SigningArea canClear={!isEmpty} onClear={clear}>
        <View style={isDrawing && styles.drawing}>
          {isDrawing && isEmpty ? (
            <Typography maxFontSizeMultiplier={1} style={styles.placeholder}>
              {t('field-types.signature.draw-placeholder')}
            </Typography>
          ) : null}
          {isDrawing && image ? (
            <Image
              source={image}
              accessibilityLabel={t('field-types.signature.title')}
              contentFit="contain"
              style={styles.image}
            />
          ) : null}
          {/* Hidden instead of unmounted, so that the drawing survives switching tabs. */}
          {image ? null : (
            <SignaturePad ref={pad} isHidden={!isDrawing} onStroke={() => change({ hasStrokes: true })} />
          )}
        </View>
        {isDrawing ? null : (
          <View testID="signature-type-here" style={styles.typing}>
            <TextInput
              testID="signature-type-input"
              accessibilityLabel={field.label}
              value={text}
              onChangeText={(typed) => change({ text: typed })}
              maxLength={maxLength}
              maxFontSizeMultiplier={1}
              placeholder={t('field-types.signature.type-placeholder')}
              placeholderTextColor={withAlpha(colors.texts.labelGray, 0.6)}
              style={styles.input}
            />
            {text.length >= LONGEST_NAME ? (
              <EditMessage>
                {t('validation-errors.max-length-text-area', { $maxLength: LONGEST_NAME })}
              </EditMessage>
            ) : null}
          </View>
        )}
      </SigningArea>
    </>
  );
});
