import { StyleSheet, View } from 'react-native';
import { Circle, G, Path } from 'react-native-svg';

import { Button } from '@/design/Button';
import { AndroidShare, AppleShare } from '@/design/icons';
import { PersonBust } from '@/design/icons/drawings/bust';
import { illustrationColors } from '@/design/icons/drawings/illustrationColors';
import { PlantDrawing } from '@/design/icons/drawings/PlantDrawing';
import { BodyText, FeatureText } from '@/design/text';
import { defaultDarkTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';
import { device } from '@/platform/device';

import { InvitationPage } from './InvitationPage';
import { useShareInvitation } from './useShareInvitation';

/** Illustration of two colleagues and the outline of a third. */
const picture = (
  <>
    <G
      fill={illustrationColors.white}
      fillOpacity={0.25}
      stroke={illustrationColors.lilac}
      strokeDasharray="2 9"
      strokeLinecap="round"
      strokeWidth={5}
    >
      <Circle cx={195} cy={112} r={32} />
      <Path d="M122 310V240C122 190 150 162 195 162S268 190 268 240V310" />
    </G>
    <PersonBust
      clothes={illustrationColors.brand}
      hair={illustrationColors.hair}
      hairstyle="bun"
      scale={2.1}
      skin={illustrationColors.skinTan}
      x={84}
      y={186}
    />
    <PersonBust
      clothes={illustrationColors.sun}
      hair={illustrationColors.hairDark}
      hairstyle="short"
      scale={2.1}
      skin={illustrationColors.skinDeep}
      x={306}
      y={190}
    />
    <Circle cx={195} cy={212} fill={illustrationColors.brandWarm} r={24} />
    <Path d="M195 201V223M184 212H206" stroke={illustrationColors.ink} strokeLinecap="round" strokeWidth={5} />
    <PlantDrawing color={illustrationColors.leafDeep} scale={1.3} x={170} y={294} />
    <PlantDrawing scale={1.7} x={216} y={298} />
  </>
);

const ShareIcon = device.os === 'ios' ? AppleShare : AndroidShare;

/** Lets the user share a sign-up link, which is the same for everyone in the organisation. */
export const InviteColleagueScreen = () => {
  const { t } = useTranslation('plus_one');
  const share = useShareInvitation({
    message: t('invite_colleague.share_link_message'),
    getPath: () => '/start?utm_source=colleague_referral',
    clientEvent: 'invite-a-colleague-share-link-clicked',
    serverEvent: 'COLLEAGUE_INVITE_CTA_CLICKED',
  });
  const label = t('invite_colleague.share_link_button');
  const { button, colors } = defaultDarkTheme;
  const { white } = colors.staticPalette;
  const { textColor } = button.primary.default;

  return (
    <InvitationPage picture={picture}>
      <FeatureText accessibilityRole="header" align="center" color={white}>
        {t('invite_colleague.header')}
      </FeatureText>
      <BodyText align="center" color={white} lineHeight={24} sizes={[FontSizes.fontSize16]}>
        {t('invite_colleague.body')}
      </BodyText>
      <Button accessibilityHint={label} accessibilityLabel={label} onPress={() => void share()} size="medium">
        <View style={styles.share}>
          <ShareIcon height={25} primaryColor={textColor} width={25} />
          <BodyText color={textColor} sizes={[FontSizes.fontSize16]} style={styles.label}>
            {label}
          </BodyText>
        </View>
      </Button>
    </InvitationPage>
  );
};

const styles = StyleSheet.create({
  share: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { flexShrink: 1 },
});
