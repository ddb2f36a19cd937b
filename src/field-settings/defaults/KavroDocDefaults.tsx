/*
 * Shows a one-line preview of a default document and edits it in a modal. The editor reports
 * changes into a ref. Submitting has the service turn the changed data into HTML and puts that
 * into the same ref, from which the callback of useSaveAndClose checks the length and stores the
 * document in the form. Cancelling closes the modal without writing to the form.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { ChecklistService } from '@/api/ChecklistService';
import { DEFAULT_VALUE } from '@/fields/configs/KavroDocConfig';
import { useTranslation } from '@/i18n/useTranslation';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { Touchable } from '@/ui/buttons/Touchable';
import { tell } from '@/ui/feedback/tell';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { getHtml } from '@/ui/kavro-doc/exportHtml';
import { KavroDocEditorModal } from '@/ui/kavro-doc/KavroDocEditorModal';
import { getTextLengthByHtml, RichTextBuilder } from '@/ui/kavro-doc/mobileHtml';
import { InlineHtml } from '@/ui/rich-text/InlineHtml';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual } from '@/utils/lists';
import { useSettings } from '../controls/useSettings';
import { DefaultEditor } from './DefaultEditor';
import { useDefaultValue } from './useDefaultValue';

const MAX_LENGTH = 500;

const useStyles = makeStyles(({ colors }) => ({
  preview: {
    height: 40,
    justifyContent: 'center',
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderColor: colors.border.primary,
  },
  empty: { color: colors.texts.labelGray },
}));

export const KavroDocDefaults = observer(function KavroDocDefaults() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { label = '' } = useSettings();
  const [value, setValue] = useDefaultValue<KavroDocValue | ''>(DEFAULT_VALUE);
  const [isOpen, setIsOpen] = useState(false);
  // An empty text may be stored instead of a document; with this fallback, the code below can rely
  // on stored.data.
  const stored = value || DEFAULT_VALUE;
  // Undefined until the editor reports a first change. Being a ref, it takes changes without
  // rendering this page again.
  const edited = useRef<KavroDocValue>(undefined);
  const html = RichTextBuilder.convertKavroDocHTML(getHtml(stored));
  const close = () => setIsOpen(false);

  const { saveAndClose } = useSaveAndClose(() => {
    const { current } = edited;
    if (!current) return;
    // A length of 500 passes, while 501 brings the message and leaves the modal open and the form
    // unchanged.
    if (getTextLengthByHtml(current.html) > MAX_LENGTH) {
      tell('', t('validation-errors.max-length', { $maxLength: MAX_LENGTH }));
      return;
    }
    setValue(current);
    close();
  });
  const submit = () => {
    const { current } = edited;
    // Only the data is compared. Without a change the modal closes at once, and neither the
    // service nor the form is involved.
    if (!current || isEqual(current.data, stored.data)) {
      close();
      return;
    }
    void saveAndClose(async () => {
      // The HTML has to be made from the changed data before the length check, which reads it from
      // this ref.
      edited.current = { ...current, html: await ChecklistService.editorSerialize(current.data) };
    });
  };
  return (
    <DefaultEditor label={t('kavro-doc.defaults.label')}>
      <Touchable
        testID="default-button"
        accessibilityLabel={t('kavro-doc.defaults.label')}
        onPress={() => setIsOpen(true)}
        style={styles.preview}
      >
        {getTextLengthByHtml(html) > 0 ? (
          <InlineHtml html={html} numberOfLines={1} />
        ) : (
          <MediumFont style={styles.empty}>{t('kavro-doc.defaults.enter-default-text')}</MediumFont>
        )}
      </Touchable>
      <KavroDocEditorModal
        isVisible={isOpen}
        field={{
          value: stored,
          onChange: (changed) => {
            edited.current = changed;
          },
        }}
        fieldSlug=""
        modalTitle={label}
        handleClose={close}
        handleCancel={close}
        onSubmit={submit}
        primaryColor={adaptiveSolutionColor}
      />
    </DefaultEditor>
  );
});
