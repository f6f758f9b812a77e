import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { useFun } from '#/core/home/useFun';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { colors } from './colors';
import { CommonFunNoModal, type FunChoiceEntry } from './CommonFunNoModal';
import { PageText, usePageInk } from './PageText';
import type { Opened, Tint } from './PanelSheet';
import { useLabelWidth } from './useLabelWidth';

export type ModeButtonProps = {
  icon: GlyphName;
  label: string;
  /** What it sets, where the label only says the current value. Screen readers say both. */
  name?: string;
  disabled?: boolean;
  /** Looks disabled and still takes taps, so that it can say why it refuses. */
  dimmed?: boolean;
};

type Props = ModeButtonProps & {
  /** Makes it a switch. */
  checked?: boolean;
  /** A disc lies behind the glyph. */
  lit?: boolean;
  onPress: () => void;
};

/** A glyph over its label, directly on the page. It stands in a `ButtonRow`. */
export function ModeControl({ icon, label, name, disabled = false, dimmed = false, checked, lit, onPress }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const ink = usePageInk();
  const resting = disabled || dimmed;
  const needed = Math.min(useLabelWidth()(label) + size(8), size(340));
  const width = { flexBasis: Math.max(size(122), needed), maxWidth: Math.max(size(190), needed) };
  return (
    <Press
      role={checked === undefined ? 'button' : 'switch'}
      aria-checked={checked}
      aria-label={name && name !== label ? `${name}: ${label}` : label}
      disabled={disabled}
      activeOpacity={0.5}
      style={[styles.key, width]}
      onPress={() => onPress()}
    >
      <View style={[styles.disc, lit && styles.lit, resting && styles.restingGlyph]}>
        <AppIcon name={icon} size={size(60)} color={ink} />
      </View>
      <PageText units={24} numberOfLines={3} style={resting && styles.restingWords}>
        {label}
      </PageText>
    </Press>
  );
}

/** Up to five buttons share a line; more wrap. */
export function ButtonRow({ children }: { children: ReactNode }) {
  return <View style={useStyles().row}>{children}</View>;
}

/** The state of a sheet, and the way to open it. */
export function useOpened() {
  const [visible, setVisible] = useState(false);
  return [{ visible, onClose: () => setVisible(false) }, () => setVisible(true)] as const;
}

type SheetKeyProps = ModeButtonProps & {
  /** Asked at a tap: false keeps the sheet closed. */
  mayOpen?: () => boolean;
  sheet: (opened: Opened & { name: string }) => ReactNode;
};

/** A button that opens a sheet. The sheet closes when the button becomes disabled, for example by a child lock. */
export function SheetButton({ sheet, mayOpen, ...key }: SheetKeyProps) {
  const [opened, open] = useOpened();
  if (key.disabled && opened.visible) opened.onClose();
  return (
    <>
      <ModeControl {...key} onPress={() => (mayOpen?.() ?? true) && open()} />
      {sheet({ ...opened, name: key.name ?? key.label })}
    </>
  );
}

type ChoiceButtonProps = ModeButtonProps & {
  funNo: FunKey;
  options: readonly FunChoiceEntry[];
  /** Marked while the function has no value. */
  usual?: string;
  tint?: Tint;
  veiled?: boolean;
  /** The sheet stays open after a choice. */
  staysOpen?: boolean;
  /** Echoes are held unless this is false. */
  hold?: boolean;
};

/** A button whose option sheet chooses the value of one function. */
export function ChoiceButton({ funNo, options, usual, tint, veiled, staysOpen, hold = true, ...key }: ChoiceButtonProps) {
  const fun = useFun(usePageDevice(), funNo);
  const sheet = (opened: Opened & { name: string }) => (
    <CommonFunNoModal
      {...opened}
      tint={tint}
      veiled={veiled}
      configList={options}
      currentValue={fun.value || usual}
      confirm={({ value }) => {
        if (!staysOpen) opened.onClose();
        fun.send(value, { hold });
      }}
    />
  );
  return <SheetButton {...key} sheet={sheet} />;
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: {
    width: size(750),
    maxWidth: '100%',
    minHeight: size(120),
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: size(24),
    paddingHorizontal: size(12),
  },
  key: { flexGrow: 1, alignItems: 'center', gap: size(8), paddingHorizontal: size(4) },
  restingGlyph: { opacity: 0.5 },
  restingWords: { opacity: 0.75 },
  disc: { width: size(80), height: size(80), borderRadius: size(40), alignItems: 'center', justifyContent: 'center' },
  lit: { backgroundColor: theme.litKey },
}));
