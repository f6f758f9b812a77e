import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { textNow } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { shareWebPage, type WeChatTarget } from '#/platform/wechat';
import type { ShareCard } from '#/service/auth';
import { makeStyles } from '#/theme/theme';
import thumb from './thumb.json';
import { WeChatFriendIcon, WeChatMomentsIcon } from './WeChatIcons';

/** Asks "chat or moments", and hands the invitation page to WeChat. */
export async function shareToWeChat({ title, desc, url }: ShareCard) {
  const page = { type: 'news', title, description: desc, thumbImage: thumb.image, webpageUrl: `${url}&timestamp=${Date.now()}` } as const;
  const options: ShareSheetOption[] = [
    { value: 'wechat', name: textNow('分享到微信'), icon: <WeChatFriendIcon /> },
    { value: 'wechat_moments', name: textNow('分享到朋友圈'), icon: <WeChatMomentsIcon /> },
  ];
  const target = await show<WeChatTarget>((close) => <CommonShareModal options={options} onChoose={close} />, { slot: 'dialog' }).answer;
  if (target) shareWebPage(target, page);
}

type ShareSheetOption = { value: WeChatTarget; name: string; icon: ReactNode };

function CommonShareModal({ options, onChoose }: { options: ShareSheetOption[]; onChoose: (target: WeChatTarget) => void }) {
  const styles = useStyles();
  return (
    <Sheet veiled name={textNow('分享')} height={248} style={styles.sheet}>
      <View style={styles.options}>
        {options.map(({ value, name, icon }) => (
          <Press key={value} style={styles.option} onPress={() => onChoose(value)}>
            <View style={styles.circle}>{icon}</View>
            <Text style={styles.caption}>{name}</Text>
          </Press>
        ))}
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  sheet: gradient(`linear-gradient(180deg, ${theme.popStartBgColor}, ${theme.popEndBgColor})`),
  options: { flex: 1, paddingHorizontal: size(15), flexDirection: 'row', alignItems: 'center' },
  option: { flex: 1, alignItems: 'center', gap: size(24) },
  circle: {
    width: size(80),
    height: size(80),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(40),
    backgroundColor: theme.popIconBgColor,
  },
  caption: { textAlign: 'center', fontSize: size(24), color: theme.popupFontColor },
}));
