import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { RunPlanLink } from '@corvanta/shared/src/activity/run-plans/RunPlanContentItem';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { toast } from '#/components/toast/toast';
import { secureAddress } from '#/lib/links/secureAddress';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openLink } from '#/platform/links/links';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Pages of others that a plan's content names, each with the place that it leads to. */
export function PlanLinks({ links }: { links: readonly RunPlanLink[] }) {
  const { t } = useLocalization();
  const pages = links.flatMap(({ title, url }) => {
    const address = secureAddress(url);
    return address ? [{ title, address }] : [];
  });
  if (pages.length === 0) return null;
  return (
    <MenuSection title={t('Elsewhere')} margin="mx-0" dividerInset={16}>
      {pages.map(({ title, address }) => (
        <ListItem
          key={address.href}
          icon="open-outline"
          title={t(phraseFromData(title))}
          subtitle={address.host.replace(/^www\./, '')}
          onPress={() =>
            openLink(address.href).catch((failure: unknown) => {
              reportUnexpected(failure);
              toast.error(t('This link could not be opened'));
            })
          }
        />
      ))}
    </MenuSection>
  );
}
