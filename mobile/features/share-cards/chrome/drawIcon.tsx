import { Icon, type IconName } from '#/components/type/Icon';

/** For `renderIcon` of the studio's buttons. */
export const drawIcon = (name: IconName) => (color: string) => <Icon name={name} size={21} color={color} />;
