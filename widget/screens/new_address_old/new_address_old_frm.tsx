/*
 * Shows the shared address form with "manual" as its source.
 */
import { t } from "../../script/texts/ru_RU/new_address";
import { showAddressForm } from "../../shop/addresses/form/AddressForm";

showAddressForm({ source: "manual", t });
