import './Icon.css';

export type IconName =
  | 'aspect_ratio'
  | 'auto_awesome'
  | 'auto_fix_high'
  | 'brush'
  | 'check'
  | 'chevron_right'
  | 'circle'
  | 'cleaning_services'
  | 'color_lens'
  | 'compress'
  | 'cottage'
  | 'dashboard'
  | 'delete_outline'
  | 'download'
  | 'edit'
  | 'face'
  | 'favorite'
  | 'favorite_border'
  | 'flip'
  | 'grid_on'
  | 'handyman'
  | 'history'
  | 'list_alt'
  | 'nightlight_round'
  | 'outlined/brush'
  | 'outlined/cottage'
  | 'outlined/dashboard'
  | 'outlined/description'
  | 'outlined/face'
  | 'outlined/feedback'
  | 'outlined/handyman'
  | 'outlined/inbox'
  | 'outlined/info'
  | 'outlined/lightbulb'
  | 'outlined/palette'
  | 'outlined/privacy_tip'
  | 'outlined/settings'
  | 'outlined/share'
  | 'palette'
  | 'redo'
  | 'round/arrow_back_ios_new'
  | 'round/arrow_forward'
  | 'round/chevron_right'
  | 'round/grid_view'
  | 'round/search_off'
  | 'round/send'
  | 'save'
  | 'save_alt'
  | 'settings'
  | 'straighten'
  | 'swap_horiz'
  | 'undo'
  | 'wb_sunny';

interface Props {
  name: IconName;
  size: number;
  color?: string;
}

/** A drawing of the standard icon font, in the colour of the text around it. */
export function Icon({ name, size, color }: Props) {
  return <span data-icon={name} style={{ fontSize: size, color }} aria-hidden="true" />;
}
