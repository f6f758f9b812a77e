import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

/** The cards under the drawing of a curtain group and of a double curtain. */
export const useCards = makeStyles(colors, (theme, size) => ({
  card: {
    width: size(694),
    maxWidth: '100%',
    marginBottom: size(20),
    borderRadius: size(30),
    backgroundColor: theme.curtainCard,
    boxShadow: theme.cardShadow,
  },
  buttons: { height: size(160), paddingHorizontal: size(100) },
}));
