import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SettingCard, type SettingRow } from '#/common/list/SettingList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import type { CloudList } from './useCloudList';

type Props = {
  list: CloudList;
  /** In place of "Select devices to add"; null for none. */
  caption?: ReactNode;
  rows: readonly SettingRow[];
  /** Gives each row a card of its own. */
  separate?: boolean;
  /** Says why the list is empty. */
  needAuth?: boolean;
  /** Below the rows. */
  children?: ReactNode;
  buttons?: ReactNode;
  /** Fixed to the bottom. */
  bar?: ReactNode;
};

/** The frame of every list of an outside cloud. */
export function CloudPage({ list, caption, rows, separate, needAuth, children, buttons, bar }: Props) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const cards = separate ? rows.map((row) => [row]) : [rows];
  return (
    <PageBody>
      <PullToRefresh onRefresh={list.resync}>
        <ScrollView contentContainerStyle={[styles.column, { paddingBottom: (bar ? 0 : bottom) + size(40) }]}>
          {caption === undefined ? <Caption text={t('select_add_devices')} /> : caption}
          {cards.map((card, index) => (
            <SettingCard key={index} rows={card} />
          ))}
          {rows.length === 0 ? (
            <View style={styles.empty}>
              {list.isLoaded ? <CommonEmptyView type="device" title={needAuth ? t('unauthorized') : undefined} /> : <NotLoaded {...list} />}
            </View>
          ) : null}
          {children}
          {buttons ? <View style={styles.buttons}>{buttons}</View> : null}
        </ScrollView>
      </PullToRefresh>
      {bar ? <View style={[styles.bar, { minHeight: size(112) + bottom, paddingBottom: bottom }]}>{bar}</View> : null}
    </PageBody>
  );
}

/** The heading of a card. The children stand at its right, or below it when both don't fit in one line. */
export function Caption({ text, children }: { text: string; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.caption}>
      <Text role="heading" style={styles.captionText}>
        {text}
      </Text>
      {children}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  column: { flexGrow: 1, width: size(750), maxWidth: '100%', alignSelf: 'center' },
  caption: {
    marginTop: size(36),
    marginHorizontal: size(58),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexWrap: 'wrap',
    gap: size(20),
  },
  captionText: { flexShrink: 1, fontSize: size(28), color: theme.title },
  empty: { minHeight: size(640) },
  buttons: { marginTop: size(50), gap: size(20) },
  bar: { paddingHorizontal: size(28), flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: size(30) },
}));
