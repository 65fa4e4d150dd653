/** What the user does not eat, or likes to. */
export interface DietaryProfile {
  dietaryProfileId?: string;
  isActive?: boolean;
  updatedAt?: string;
}
