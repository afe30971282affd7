import aspectRatio from '@material-design-icons/svg/filled/aspect_ratio.svg?raw';
import autoAwesome from '@material-design-icons/svg/filled/auto_awesome.svg?raw';
import autoFixHigh from '@material-design-icons/svg/filled/auto_fix_high.svg?raw';
import brush from '@material-design-icons/svg/filled/brush.svg?raw';
import check from '@material-design-icons/svg/filled/check.svg?raw';
import chevronRight from '@material-design-icons/svg/filled/chevron_right.svg?raw';
import circle from '@material-design-icons/svg/filled/circle.svg?raw';
import cleaningServices from '@material-design-icons/svg/filled/cleaning_services.svg?raw';
import colorLens from '@material-design-icons/svg/filled/color_lens.svg?raw';
import compress from '@material-design-icons/svg/filled/compress.svg?raw';
import cottage from '@material-design-icons/svg/filled/cottage.svg?raw';
import dashboard from '@material-design-icons/svg/filled/dashboard.svg?raw';
import deleteOutline from '@material-design-icons/svg/filled/delete_outline.svg?raw';
import download from '@material-design-icons/svg/filled/download.svg?raw';
import edit from '@material-design-icons/svg/filled/edit.svg?raw';
import face from '@material-design-icons/svg/filled/face.svg?raw';
import favorite from '@material-design-icons/svg/filled/favorite.svg?raw';
import favoriteBorder from '@material-design-icons/svg/filled/favorite_border.svg?raw';
import flip from '@material-design-icons/svg/filled/flip.svg?raw';
import gridOn from '@material-design-icons/svg/filled/grid_on.svg?raw';
import handyman from '@material-design-icons/svg/filled/handyman.svg?raw';
import history from '@material-design-icons/svg/filled/history.svg?raw';
import listAlt from '@material-design-icons/svg/filled/list_alt.svg?raw';
import nightlightRound from '@material-design-icons/svg/filled/nightlight_round.svg?raw';
import palette from '@material-design-icons/svg/filled/palette.svg?raw';
import redo from '@material-design-icons/svg/filled/redo.svg?raw';
import save from '@material-design-icons/svg/filled/save.svg?raw';
import saveAlt from '@material-design-icons/svg/filled/save_alt.svg?raw';
import settings from '@material-design-icons/svg/filled/settings.svg?raw';
import straighten from '@material-design-icons/svg/filled/straighten.svg?raw';
import swapHoriz from '@material-design-icons/svg/filled/swap_horiz.svg?raw';
import undo from '@material-design-icons/svg/filled/undo.svg?raw';
import wbSunny from '@material-design-icons/svg/filled/wb_sunny.svg?raw';
import outlinedBrush from '@material-design-icons/svg/outlined/brush.svg?raw';
import outlinedCottage from '@material-design-icons/svg/outlined/cottage.svg?raw';
import outlinedDashboard from '@material-design-icons/svg/outlined/dashboard.svg?raw';
import outlinedDescription from '@material-design-icons/svg/outlined/description.svg?raw';
import outlinedFace from '@material-design-icons/svg/outlined/face.svg?raw';
import outlinedFeedback from '@material-design-icons/svg/outlined/feedback.svg?raw';
import outlinedHandyman from '@material-design-icons/svg/outlined/handyman.svg?raw';
import outlinedInbox from '@material-design-icons/svg/outlined/inbox.svg?raw';
import outlinedInfo from '@material-design-icons/svg/outlined/info.svg?raw';
import outlinedLightbulb from '@material-design-icons/svg/outlined/lightbulb.svg?raw';
import outlinedPalette from '@material-design-icons/svg/outlined/palette.svg?raw';
import outlinedPrivacyTip from '@material-design-icons/svg/outlined/privacy_tip.svg?raw';
import outlinedSettings from '@material-design-icons/svg/outlined/settings.svg?raw';
import outlinedShare from '@material-design-icons/svg/outlined/share.svg?raw';
import roundArrowBackIosNew from '@material-design-icons/svg/round/arrow_back_ios_new.svg?raw';
import roundArrowForward from '@material-design-icons/svg/round/arrow_forward.svg?raw';
import roundChevronRight from '@material-design-icons/svg/round/chevron_right.svg?raw';
import roundGridView from '@material-design-icons/svg/round/grid_view.svg?raw';
import roundSearchOff from '@material-design-icons/svg/round/search_off.svg?raw';
import roundSend from '@material-design-icons/svg/round/send.svg?raw';
import styles from './Icon.module.css';

/** The drawings that the app uses, by their names in the standard icon font. */
const drawings = {
  aspect_ratio: aspectRatio,
  auto_awesome: autoAwesome,
  auto_fix_high: autoFixHigh,
  brush,
  check,
  chevron_right: chevronRight,
  circle,
  cleaning_services: cleaningServices,
  color_lens: colorLens,
  compress,
  cottage,
  dashboard,
  delete_outline: deleteOutline,
  download,
  edit,
  face,
  favorite,
  favorite_border: favoriteBorder,
  flip,
  grid_on: gridOn,
  handyman,
  history,
  list_alt: listAlt,
  nightlight_round: nightlightRound,
  'outlined/brush': outlinedBrush,
  'outlined/cottage': outlinedCottage,
  'outlined/dashboard': outlinedDashboard,
  'outlined/description': outlinedDescription,
  'outlined/face': outlinedFace,
  'outlined/feedback': outlinedFeedback,
  'outlined/handyman': outlinedHandyman,
  'outlined/inbox': outlinedInbox,
  'outlined/info': outlinedInfo,
  'outlined/lightbulb': outlinedLightbulb,
  'outlined/palette': outlinedPalette,
  'outlined/privacy_tip': outlinedPrivacyTip,
  'outlined/settings': outlinedSettings,
  'outlined/share': outlinedShare,
  palette,
  redo,
  'round/arrow_back_ios_new': roundArrowBackIosNew,
  'round/arrow_forward': roundArrowForward,
  'round/chevron_right': roundChevronRight,
  'round/grid_view': roundGridView,
  'round/search_off': roundSearchOff,
  'round/send': roundSend,
  save,
  save_alt: saveAlt,
  settings,
  straighten,
  swap_horiz: swapHoriz,
  undo,
  wb_sunny: wbSunny,
};

export type IconName = keyof typeof drawings;

interface Props {
  name: IconName;
  size: number;
  color?: string;
}

/** A drawing of the standard icon font, in the colour of the text around it. */
export function Icon({ name, size, color }: Props) {
  return (
    <span
      data-icon={name}
      className={styles.icon}
      style={{ fontSize: size, color }}
      aria-hidden="true"
      // biome-ignore lint/security/noDangerouslySetInnerHtml: a file of ours, put in when building
      dangerouslySetInnerHTML={{ __html: drawings[name] }}
    />
  );
}
