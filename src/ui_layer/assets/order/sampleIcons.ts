/*
 * Bundles an invoice icon and three gender icons as SVG text; `gender` is the bigender sign, apart
 * from `female` and `male`.
 */
import invoice from "@tabler/icons/outline/file-invoice.svg?raw";
import gender from "@tabler/icons/outline/gender-bigender.svg?raw";
import female from "@tabler/icons/outline/gender-female.svg?raw";
import male from "@tabler/icons/outline/gender-male.svg?raw";

export const sampleIcons = { invoice, gender, female, male } as const;
