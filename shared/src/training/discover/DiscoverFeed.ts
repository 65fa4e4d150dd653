import type { DiscoverContentCollectionTypeEnum } from '../../api/valueSets/discoverContentCollectionTypeEnum.generated.ts';
import type { DiscoverContentItemTypeEnum } from '../../api/valueSets/discoverContentItemTypeEnum.generated.ts';
import type { DiscoverSectionLayoutEnum } from '../../api/valueSets/discoverSectionLayoutEnum.generated.ts';
import type { DiscoverSectionTypeEnum } from '../../api/valueSets/discoverSectionTypeEnum.generated.ts';
import type { CreatorProfile } from '../../account/CreatorProfile.ts';
import type { MediaAsset } from '../../media/MediaAsset.ts';

export interface DiscoverFeed {
  sections: readonly DiscoverSection[];
}

/** A shelf of Discover. */
export interface DiscoverSection {
  discoverSectionId: string;
  internalName?: string | null;
  title?: string | null;
  subtitle?: string | null;
  sectionType: DiscoverSectionTypeEnum;
  contentType?: DiscoverContentCollectionTypeEnum | null;
  layout?: DiscoverSectionLayoutEnum | null;
  /** Only an explicit false hides it. */
  isActive?: boolean;
  displayOrder?: number | null;
  maxItems?: number | null;
  totalAvailable?: number | null;
  rules?: unknown;
  styling?: unknown;
  items: DiscoverContentItem[];
}

/** Something on a shelf. */
export interface DiscoverContentItem {
  contentType: DiscoverContentItemTypeEnum;
  /** The id of the program or workout. */
  contentId: string;
  title?: string | null;
  subtitle?: string | null;
  description?: string | null;
  /** Why it is offered. */
  reasonText?: string | null;
  slug?: string | null;
  image?: MediaAsset | null;
  heroImage?: MediaAsset | null;
  creatorProfile?: CreatorProfile | null;
  programExperienceLevel?: string | null;
  totalViews?: number | null;
  ratingAverage?: number | null;
  ratingCount?: number | null;
  totalWeeks?: number | null;
  totalDays?: number | null;
  programPriceUSDCents?: number | null;
}
