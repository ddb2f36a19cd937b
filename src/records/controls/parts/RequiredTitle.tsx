import { FieldType } from '@/model/fields/FieldType';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

type Props = {
  title: string;
  fieldType?: FieldType;
  requiredFieldEmpty: boolean;
};

const useStyles = makeStyles(({ colors, accents }) => ({
  title: { lineHeight: 16, color: colors.texts.mediumGray },
  required: { color: accents.error },
  beforeAddButton: { paddingRight: 20 },
}));

export function RequiredTitle({ title, fieldType, requiredFieldEmpty }: Props) {
  const styles = useStyles();
  return (
    <SmallFont
      numberOfLines={1}
      style={[
        styles.title,
        requiredFieldEmpty && styles.required,
        fieldType === FieldType.linkedrecordfield && styles.beforeAddButton,
      ]}
    >
      {title}
    </SmallFont>
  );
}
