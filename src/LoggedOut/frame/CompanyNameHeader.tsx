import { MonoText } from '@/design/text';
import { useTheme } from '@/design/theme';

export const CompanyNameHeader = ({ companyName }: { companyName?: string | null }) => (
  <MonoText
    align="center"
    color={useTheme().colors.text.primary}
    numberOfLines={1}
    sizes={[12]}
    style={{ width: '100%' }}
  >
    {companyName}
  </MonoText>
);
