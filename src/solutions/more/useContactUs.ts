import { useTranslation } from '@/i18n/useTranslation';
import { settings } from '@/platform/settings';
import { useActionSheet } from '@/platform/useActionSheet';
import { useUserProfilePreview } from '@/ui/members/useUserProfilePreview';

/** The sheet with the contact options for support. */
export function useContactUs() {
  const { t } = useTranslation();
  const { showActionSheetWithOptions } = useActionSheet();
  const { openWebPage, sendEmail } = useUserProfilePreview();

  const handleContactUsPress = () => {
    const ways = [
      { title: t('solutions.contact-us.report-problem'), open: () => sendEmail(settings.reportEmail) },
      { title: t('solutions.contact-us.give-feedback'), open: () => openWebPage(settings.feedbackURL) },
      { title: t('solutions.contact-us.have-a-question'), open: () => sendEmail(settings.questionsEmail) },
    ];
    const options = [...ways.map((way) => way.title), t('common.cancel')];
    showActionSheetWithOptions({ options, cancelButtonIndex: ways.length }, (index) => {
      if (index !== undefined) void ways[index]?.open();
    });
  };

  return { handleContactUsPress };
}
